using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A strip that shows a short message for some seconds. A new message takes the place of the last one.</summary>
public class PanelWarning : VelmoreBase, ISubscriber
{
    /// <summary>The strip; it lies below this object, which stays active.</summary>
    public RectTransform? selfRect;

    public Text? warningText;

    /// <summary>How long a message shows that names no time.</summary>
    public int showSecondsCount = 3;

    /// <summary>Key of the last message.</summary>
    public string caption = "Warning!";

    /// <summary>Somebody can read it.</summary>
    public bool IsShown => selfRect is { Object.ActiveInHierarchy: true };

    private Routine? _showCoroutine;
    private Page _page;
    private long _shownInFrame;

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage) SetPage(parameters.Get<Page>());
        // A message with a picture and a header has a window of its own.
        if (message is not (Message.ShowWarning or Message.Warning) || parameters.Get<WarningMsg>() != null) return;
        var text = parameters.Str() ?? "";
        // Without a text it is meant for the window too.
        if (message == Message.Warning && text.Length == 0) return;
        caption = text;
        warningText?.Value = caption.Translate();
        StopRoutine(_showCoroutine);
        // Hidden for a moment, so that the strip comes up anew.
        Show(false);
        Show(true);
        _shownInFrame = World.Time.Frame;
        _showCoroutine = StartRoutine(HideAfter(parameters.Int() is var seconds and not 0 ? seconds : showSecondsCount));
    }

    protected override void OnCreate()
    {
        Listen(StaticType.UI);
        Show(false);
    }

    protected override void OnStart() => Object.SetAsLastSibling();

    /// <summary>What it says belongs to the screen on which it came up, not to a window that is opened after it.</summary>
    private void SetPage(Page page)
    {
        if (page != _page && page is not (Page.None or Page.Base or Page.Main) && _shownInFrame < World.Time.Frame) Show(false);
        _page = page;
    }

    private void Show(bool show) => selfRect?.Object.SetActive(show);

    private IEnumerator HideAfter(long length)
    {
        yield return new WaitInterfaceSeconds(length);
        Show(false);
    }
}
