/*
 * Fills a row of the team table once, from the player it is given; later frags and deaths don't
 * reach it by themselves.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One who plays, in the table of his team.</summary>
public class ItemTeamPlayer : UIBase, IUIItem
{
    public Text? login;
    public Text? frags;
    public Text? deaths;

    // One of them marks the player himself.
    public Image? higlighterBlue;
    public Image? higlighterRed;

    public UIItemType ItemType => UIItemType.ItemTeamPlayer;

    public void Initialize(params object?[] parameters)
    {
        // Without a player the row keeps its texts and highlights as they were.
        if (parameters.Get<INetPlayer>() is not { } player) return;
        login?.Value = player.NickName;
        // A player whose Sync is no LocalSync counts as having 0.
        frags?.Value = DeviceText.Whole((player.Sync as LocalSync)?.Frags ?? 0);
        deaths?.Value = DeviceText.Whole((player.Sync as LocalSync)?.Deaths ?? 0);
        higlighterBlue?.Object.SetActive(player is { IsMine: true, TeamID: 0 });
        // Any team but 0 is marked red.
        higlighterRed?.Object.SetActive(player is { IsMine: true, TeamID: not 0 });
    }

    public void DestroySelf() => Object.Destroy();
}
