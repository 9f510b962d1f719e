using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Base of the buttons: a press gives feedback, then a sound, then the button acts. Presses during the feedback are
/// ignored, so a double tap acts once.
/// </summary>
public abstract class UIButtonBase : UIBase
{
    /// <summary>The widget; the one on the same object if none is given.</summary>
    public Button? button;

    /// <summary>Number of the sound; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundOnButtonClick = 12;

    /// <summary>An input button that does the same: a key of the keyboard, or a name that several keys share.</summary>
    public string key = "";

    public Button? ButtonObject => button;

    /// <summary>The widget gets this one action, whatever its template had bound to it.</summary>
    public override void Init()
    {
        base.Init();
        button ??= GetComponent<Button>();
        if (button == null) return;
        button.ClearClicks();
        button.Click += OnClick;
    }

    public virtual void OnClick() => Transform.TweenScale(OnTweenComplete);

    /// <summary>The feedback is over: subclasses call this and then act.</summary>
    public virtual void OnTweenComplete()
    {
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
    }

    protected override void OnFrame()
    {
        if (key.Length > 0 && !World.UI.Focus.IsTyping && World.Input.ButtonPressed(key)) OnTweenComplete();
    }
}
