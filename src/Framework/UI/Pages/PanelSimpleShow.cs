using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A panel with a caption that messages show, hide or show for a time. When its time is up or the player closes it, the
/// base page opens; a message that hides it leaves the page as it is.
/// </summary>
public class PanelSimpleShow : VelmoreBase, ISubscriber
{
    /// <summary>What is shown; it lies below this object, which stays active.</summary>
    public RectTransform? selfRect;

    public Button? buttonClose;

    /// <summary>Give feedback on the press before the panel goes.</summary>
    public bool withTween;

    public Text? caption;

    /// <summary>Seconds of the last showing; below 1 it has no end.</summary>
    public int length = 10;

    /// <summary>The page that opens when the caption goes; None leaves the player where he is.</summary>
    public Page pageOnHide = Page.Base;

    private Routine? _showCoroutine;

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ShowSimplePanel) return;
        if (parameters.Str() is { Length: > 0 } text && caption != null) caption.Value = text;
        if (parameters.Get<bool>())
        {
            StopRoutine(_showCoroutine);
            Show(false);
            return;
        }

        length = parameters.Int();
        if (length < 1)
        {
            Show(true);
            return;
        }

        if (_showCoroutine is { IsDone: false })
        {
            Hide();
            StopRoutine(_showCoroutine);
        }

        Show(true);
        _showCoroutine = StartRoutine(HideAfter(length));
    }

    protected override void OnCreate()
    {
        Listen(StaticType.UI);
        Hide();
        if (buttonClose == null) return;
        if (withTween) buttonClose.OnPress(Hide);
        else buttonClose.Click += Hide;
    }

    protected override void OnStart() => Object.SetAsLastSibling();

    private void Show(bool show) => selfRect?.Object.SetActive(show);

    private void Hide()
    {
        Show(false);
        if (pageOnHide != Page.None) Pages.Open(pageOnHide);
    }

    private IEnumerator HideAfter(int seconds)
    {
        yield return new WaitSeconds(seconds);
        Hide();
    }
}
