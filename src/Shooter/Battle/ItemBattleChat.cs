/*
 * Fills one line of the battle's chat, either a kill or a coming or going. PanelBattleChat creates
 * it with its values, and destroys it through DestroySelf when it is old or crowded out.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One line of what happens in a battle.</summary>
public class ItemBattleChat : UIBase, IUIItem
{
    public Text? performerText;
    public Text? actionText;
    public Text? victimText;

    /// <summary>By the teams' numbers.</summary>
    public Color[] colors = [];

    public Image? headShotIcon;
    public Image? weaponIcon;

    public UIItemType ItemType => UIItemType.ItemBattleChat;

    public void Initialize(params object?[] parameters)
    {
        // The strings are told apart by their order: performer, victim, action. The team is the
        // performer's.
        var (action, team) = (parameters.Get<string>(2) ?? "", parameters.Int());
        var isTold = action is "label_connected" or "label_disconnected";
        var (performer, victim) = (parameters.Get<string>() ?? "", parameters.Get<string>(1) ?? "");
        performerText?.Value = performer;
        performerText?.Color = ColorOf(team);
        // Who has put himself out is named once, in his own colour.
        performerText?.Object.SetActive(performer != victim);
        victimText?.Value = victim;
        // A performer of team 0 gives the victim colors[1], and any other team number gives him
        // colors[0].
        victimText?.Color = ColorOf(performer == victim ? team : team == 0 ? 1 : 0);
        victimText?.Object.SetActive(!isTold);
        actionText?.Value = action.Translate();
        actionText?.Object.SetActive(isTold);
        // Without a sprite the picture that is already there stays.
        if (parameters.Get<Sprite>() is { } icon) weaponIcon?.Sprite = icon;
        weaponIcon?.Object.SetActive(!isTold);
        headShotIcon?.Object.SetActive(parameters.Get<bool>());
    }

    public void DestroySelf() => Object.Destroy();

    /// <summary>
    /// A number outside the array gives white instead of an exception.
    /// </summary>
    private Color ColorOf(int team) => team >= 0 && team < colors.Length ? colors[team] : Color.White;
}
