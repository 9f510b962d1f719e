using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One who plays, in the table of his team.</summary>
public class ItemTeamPlayer : UIBase, IUIItem
{
    public Text? login;

    /// <summary>Marks the player himself.</summary>
    public Image? highlighter;

    public UIItemType ItemType => UIItemType.ItemTeamPlayer;

    public void Initialize(params object?[] parameters)
    {
        if (parameters.Get<INetPlayer>() is not { } player) return;
        login?.Value = player.NickName;
        highlighter?.Object.SetActive(player.IsMine);
    }

    public void DestroySelf() => Object.Destroy();
}
