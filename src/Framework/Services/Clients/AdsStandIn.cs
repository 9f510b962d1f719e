using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Advertisements without a service: a card in place of each, ready a moment after it was asked for. The developer
/// console provokes what may go wrong, by "debug" and one of the words below.
/// </summary>
public sealed class AdsStandIn : VelmoreBase, IAdsClient, ISubscriber
{
    /// <summary>Words of the console.</summary>
    public const string Work = "ads.work";
    public const string Refuse = "ads.refuse";
    public const string Close = "ads.close";
    public const string Fail = "ads.fail";
    public const string Rotate = "ads.rotate";

    public const int NoFill = 204;
    public const int DisplayError = -24;

    private const float AnswerSeconds = 0.1f;
    private const float SecondsToEarlyClose = 0.8f;

    private readonly HashSet<(AdType, string)> _loading = [];
    private readonly HashSet<(AdType Format, string Unit)> _ready = [];
    private readonly HashSet<(AdType Format, string Unit)> _refused = [];
    private readonly Dictionary<string, AdsBanner> _banners = [];
    private string _behaviour = Work;
    private AdsCard? _card;

    public event Action? Initialized;

    public event Action<AdEvent>? Happened;

    public bool IsOpen => _card != null;

    /// <summary>A service without a contract needs no key.</summary>
    public void SetSdkKey(string key) { }

    public void Initialize() => StartRoutine(Later(() => Initialized?.Invoke()));

    public void SetUserConsent(bool agreed) => Log.Info($"Advertisements may use personal data: {agreed}", this);

    public void Load(AdType format, string unit)
    {
        if (_ready.Contains((format, unit)) || !_loading.Add((format, unit))) return;
        StartRoutine(Later(() =>
        {
            _loading.Remove((format, unit));
            if (_behaviour == Refuse)
            {
                RefuseToLoad(format, unit);
                return;
            }

            _ready.Add((format, unit));
            Tell(AdEventKind.Loaded, format, unit);
        }));
    }

    public bool IsReady(AdType format, string unit) => _ready.Contains((format, unit));

    public void Show(AdType format, string unit)
    {
        if (!_ready.Remove((format, unit)) || _card != null || _behaviour == Fail)
        {
            Tell(AdEventKind.DisplayFailed, format, unit, DisplayError);
            return;
        }

        _card = World.Templates.Create<AdsCard>("Ads/Card");
        _card.Begin(format, _behaviour == Close ? SecondsToEarlyClose : float.MaxValue, watched => End(format, unit, watched));
        Tell(AdEventKind.Displayed, format, unit);
    }

    public void CreateBanner(string unit)
    {
        if (_banners.ContainsKey(unit)) return;
        var banner = _banners[unit] = World.Templates.Create<AdsBanner>("Ads/Banner");
        banner.Object.SurviveScenes();
        banner.Object.SetActive(false);
    }

    public void SetBannerPlacement(string unit, string placement) => _banners[unit].Object.Name = $"Banner {placement}";

    public void SetBannerColor(string unit, Color color) => _banners[unit].SetColor(color);

    public void ShowBanner(string unit) => _banners[unit].Object.SetActive(true);

    public void HideBanner(string unit) => _banners[unit].Object.SetActive(false);

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Cheat || parameters.Get<Cheat>() != Cheat.Debug) return;
        switch (parameters.Str())
        {
            case Rotate:
                ExtensionsBase.Instance<AdsContainer>(StaticType.AdsManager)?.PassOn();
                break;
            case Refuse:
                _behaviour = Refuse;
                DropLoaded();
                break;
            case Work or Close or Fail:
                _behaviour = parameters.Str()!;
                // Whoever tries things out need not wait until the game asks again.
                foreach (var (format, unit) in _refused) Load(format, unit);
                _refused.Clear();
                break;
        }
    }

    protected override void OnStart() => Listen(StaticType.Console);

    /// <summary>The back key closes the advertisement and no window behind it: this runs before their frame hooks.</summary>
    protected override void OnFrame()
    {
        if (_card != null && World.Input.TakeKey(Key.Escape)) _card.Close();
    }

    /// <summary>An advertisement that waits too long is withdrawn, and there is no other for it.</summary>
    private void DropLoaded()
    {
        var dropped = _ready.ToList();
        _ready.Clear();
        foreach (var (format, unit) in dropped) RefuseToLoad(format, unit);
    }

    private void RefuseToLoad(AdType format, string unit)
    {
        _refused.Add((format, unit));
        Tell(AdEventKind.LoadFailed, format, unit, NoFill);
    }

    private void End(AdType format, string unit, bool watched)
    {
        _card = null;
        // The next one was loaded meanwhile: whoever has just watched this one may watch another at once.
        if (_behaviour == Work) _ready.Add((format, unit));
        if (watched && format == AdType.Rewarded) Happened?.Invoke(new AdEvent(AdEventKind.Rewarded, format, unit, Label: "reward", Amount: 1));
        Tell(AdEventKind.Hidden, format, unit);
    }

    private void Tell(AdEventKind kind, AdType format, string unit, int code = 0) => Happened?.Invoke(new AdEvent(kind, format, unit, code));

    private static IEnumerator Later(Action answer)
    {
        yield return new WaitSeconds(AnswerSeconds);
        answer();
    }
}
