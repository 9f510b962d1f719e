using System.Collections;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A window of the garden.</summary>
public abstract class WindowLorrish : Window
{
    /// <summary>Pages do not concern it: it stays as it is.</summary>
    public bool permanent;

    private bool _watching;

    /// <summary>The lessons last until the first harvest: until then the back key must work, too.</summary>
    protected WindowLorrish() => dataTutorialId = "";

    public DataLorrish Lorrish => field ??= DataLorrish.Current;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (!permanent) base.Reaction(message, parameters);
    }

    /// <summary>Tells the hub, which tells everybody.</summary>
    protected static void Tell(Message message, params object?[] parameters) => ExtensionsBase.Reaction(StaticType.UI, message, parameters);

    /// <summary>A factor as it is read: small ones with a decimal.</summary>
    protected static string Times(double factor) => factor < 100 ? DeviceText.Real(Math.Round(factor, 1)) : factor.ToFormatNumberLorrish(3);

    /// <summary>Pays with an advertisement. Presses are ignored while one runs, and one that was not watched leads to the page that says so.</summary>
    protected void Watch(Action<Action<bool>> pay, Action then)
    {
        if (_watching) return;
        _watching = true;
        pay(watched =>
        {
            _watching = false;
            if (watched) then();
            else Pages.Open(Page.AdsError);
        });
    }

    protected void Watch(ReferencePriceAds price, Action then) => Watch(done => price.Pay(Profile!, done), then);

    /// <summary>Does something again and again until the window is destroyed, visible or not.</summary>
    protected void Repeat(float first, float interval, Action action) => Coroutines!.StartStaticCoroutine(new object(), Again(first, interval, action));

    private IEnumerator Again(float first, float interval, Action action)
    {
        yield return new WaitSeconds(first);
        while (this.Exists())
        {
            action();
            yield return new WaitSeconds(interval);
        }
    }
}
