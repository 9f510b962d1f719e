/*
 * Writes the seconds left, as the interface's hub tells them, and hides or shows itself on
 * HidePanels.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>The time that is left of a match.</summary>
public class PanelTimer : UIBase, ISubscriber
{
    public Text? timer;

    public override string Description
    {
        get => "PanelTimer";
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        // Below zero it stays at zero: -1 is shown as 0 is.
        if (message == Message.Timer) timer?.Value = Math.Max(0, parameters.Int()).ToTime();
        else if (message == Message.HidePanels) Object.SetActive(!parameters.Get<bool>());
    }

    protected override void OnStart() => Listen(StaticType.UI);
}
