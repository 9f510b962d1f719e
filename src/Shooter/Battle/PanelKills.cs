/*
 * Writes the number of kills from the interface's hub as text, and hides or shows itself when the
 * hub says so.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>How many the player has beaten.</summary>
public class PanelKills : UIBase, ISubscriber
{
    public Text? killsAmountText;

    public override string Description
    {
        get => "PanelKills";
        // Renames the scene object; the getter's text stays the same.
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Kills) killsAmountText?.Value = parameters.Int().ToString(CultureInfo.InvariantCulture);
        else if (message == Message.HidePanels) Object.SetActive(!parameters.Get<bool>());
    }

    protected override void OnStart() => Listen(StaticType.UI);
}
