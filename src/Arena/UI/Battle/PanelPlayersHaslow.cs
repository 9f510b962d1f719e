/*
 * Keeps a live ranking of the players that connect: a Connected message adds one, and from then on
 * its OnChange runs UpdateTop. UpdateTop drops players that no longer exist, sorts the rest by
 * Position and writes the first ones into at most three rows, which are created on demand and then
 * reused. The player's own row is a separate item, visible only while he ranks below those three.
 * ItemTopPlayer is the row itself, filled on creation and rewritten by UpdateData on later passes.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The three largest groups, and the player's own where it is not among them.</summary>
public class PanelPlayersHaslow : UIBase, ISubscriber
{
    private const int Top = 3;

    public RectTransform? topMembersPlacer;
    public RectTransform? ownNonTopMemberPlacer;

    private readonly List<ItemTopPlayer> _topItems = [];
    private readonly List<PlayerHaslow> _players = [];
    private ItemTopPlayer? _ownMemberItem;

    public override string Description
    {
        get => "PanelPlayersHaslow";
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Connected || parameters.Get<PlayerHaslow>() is not { } player) return;
        _players.Add(player);
        player.OnChange += UpdateTop;
        UpdateTop();
    }

    public void UpdateTop()
    {
        _players.RemoveAll(static player => !player.Exists());
        _players.Sort(static (a, b) => a.Position.CompareTo(b.Position));
        // Rows match ranks by index, so a new row starts with the player at the index it is about
        // to take. With two players the target is Min(3, 2) = 2 rows. If the holder is missing or
        // creation yields nothing, the whole update ends here, own row included.
        while (_topItems.Count < Math.Min(Top, _players.Count))
            if (topMembersPlacer != null && UIItemType.ItemBattleTopRating.Create<ItemTopPlayer>(topMembersPlacer, _players[_topItems.Count]) is { } item) _topItems.Add(item);
            else return;
        for (var i = 0; i < _topItems.Count; i++) _topItems[i].UpdateData(_players[i]);
        var own = _players.FindIndex(static player => player.IsMine);
        // The index is zero-based and -1 when no player is his, so 3 or more means fourth place or
        // lower.
        if (own >= Top && ownNonTopMemberPlacer != null) _ownMemberItem ??= UIItemType.ItemBattleTopRating.Create<ItemTopPlayer>(ownNonTopMemberPlacer, _players[own]);
        _ownMemberItem?.Object.SetActive(own >= Top);
        if (own >= Top) _ownMemberItem?.UpdateData(_players[own]);
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnDestroy()
    {
        foreach (var player in _players) player.OnChange -= UpdateTop;
    }
}

/// <summary>A group on the board of the match.</summary>
public class ItemTopPlayer : UIBase, IUIItem
{
    public Image? skinsIcon;
    public Text? skinsAmountText;
    public Text? nicknameText;
    public Text? positionTopText;
    public RectTransform? ownSelectionBG;

    public UIItemType ItemType => UIItemType.ItemTopRating;

    public void Initialize(params object?[] parameters)
    {
        if (parameters.Get<PlayerHaslow>() is { } player) UpdateData(player);
    }

    public void UpdateData(PlayerHaslow player)
    {
        Write(skinsAmountText, player.Count.ToString(CultureInfo.InvariantCulture), player.Color);
        Write(nicknameText, player.Nick, player.Color);
        Write(positionTopText, $"#{player.Position}", player.Color);
        skinsIcon?.Color = player.Color;
        ownSelectionBG?.Object.SetActive(player.IsMine);
    }

    public void DestroySelf() => Object.Destroy();

    private static void Write(Text? text, string value, Color color)
    {
        if (text != null) (text.Value, text.Color) = (value, color);
    }
}
