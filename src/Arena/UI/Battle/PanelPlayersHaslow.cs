using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The three largest groups, and the player's own where it is not among them.</summary>
public class PanelPlayersHaslow : UIBase, ISubscriber
{
    private const int Top = 3;

    public RectTransform? topMembersPlacer;
    public RectTransform? ownNonTopMemberPlacer;

    private readonly List<ItemTopPlayer> topItems = [];
    private readonly List<PlayerHaslow> players = [];
    private ItemTopPlayer? ownMemberItem;

    public string Description
    {
        get => "PanelPlayersHaslow";
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Connected || parameters.Get<PlayerHaslow>() is not { } player) return;
        players.Add(player);
        player.OnChange += UpdateTop;
        UpdateTop();
    }

    public void UpdateTop()
    {
        players.RemoveAll(static player => !player.Exists());
        players.Sort(static (a, b) => a.Position.CompareTo(b.Position));
        while (topItems.Count < Math.Min(Top, players.Count))
            if (topMembersPlacer != null && UIItemType.ItemBattleTopRating.Create<ItemTopPlayer>(topMembersPlacer, players[topItems.Count]) is { } item) topItems.Add(item);
            else return;
        for (var i = 0; i < topItems.Count; i++) topItems[i].UpdateData(players[i]);
        var own = players.FindIndex(static player => player.IsMine);
        if (own >= Top && ownNonTopMemberPlacer != null) ownMemberItem ??= UIItemType.ItemBattleTopRating.Create<ItemTopPlayer>(ownNonTopMemberPlacer, players[own]);
        ownMemberItem?.Object.SetActive(own >= Top);
        if (own >= Top) ownMemberItem?.UpdateData(players[own]);
    }

    protected override void OnStart() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    protected override void OnDestroy()
    {
        ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
        foreach (var player in players) player.OnChange -= UpdateTop;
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
