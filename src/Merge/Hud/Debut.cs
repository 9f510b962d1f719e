using Varnok.Engine;

namespace Varnok;

/// <summary>Presents a button that comes up during play: it springs up, and a line tells what it is for.</summary>
public sealed class Debut : UIBase
{
    /// <summary>Seconds on the main screen before the line comes: a new rank may be told first.</summary>
    private const float Pause = 4;

    private const int TellingTime = 5;

    [ContentKey("text")]
    public string text = "";

    public SceneObject? button;

    private bool _wasShown = true;
    private float _untilTold;

    protected override void OnFrame()
    {
        if (button == null) return;
        if (button.ActiveSelf && !_wasShown)
        {
            _untilTold = Pause;
            button.AddComponent<Arrival>();
        }

        _wasShown = button.ActiveSelf;
        if (_untilTold > 0 && MainPage.IsOpen && (_untilTold -= World.Time.Delta) <= 0)
            ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, text, TellingTime);
    }
}
