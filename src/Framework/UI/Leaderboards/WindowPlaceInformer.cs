using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Shows the player who has climbed in a leaderboard rising from the old place to the new one.</summary>
public partial class WindowPlaceInformer : Window
{
    /// <summary>The list of lines, and what scrolls it.</summary>
    public RectTransform? parent;
    public ScrollView? scroll;

    /// <summary>Carries the player's line over the list while it rises.</summary>
    public RectTransform? itemParent;

    // Shares of the whole list in a second: the least, and for each unit of way that is left.
    public float minSpeed = 0.05f;
    public float lerpSpeed = 0.00025f;

    public Text? caption;

    [ContentKey("row")]
    public string dataRewardsId = "";

    /// <summary>Names for made-up lines in games that have no bots to name.</summary>
    public NickList? nicks;

    private readonly List<ItemTop> _items = [];
    private DataTop? _dataTop;
    private long _delta;
    private ReferenceRewardsPlace? _reward;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _reward = dataRewardsId.Length == 0 ? null : GetRef<ReferenceRewardPlaceContainer>(ReferenceType.RewardsPlace, dataRewardsId)?.rewards;
        _dataTop = parameters.Get<DataTop>();
        _delta = parameters.Get<long>();
        if (_dataTop == null) return;
        caption?.Value = _dataTop.ReferenceId.Translate();
        Draw(_dataTop);
        _dataTop.SaveLastPlace();
    }

    private void Draw(DataTop top)
    {
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        ItemTop? mine = null;
        foreach (var member in top.Members.All)
            if (Add(member, member.IsMe ? _delta : 0) is { DataMember.IsMe: true } own) mine = own;
        if (mine != null) StartRoutine(Rise(mine));
    }

    private ItemTop? Add(DataMember member, long climbed)
    {
        if (parent == null || UIItemType.ItemTop.Create<ItemTop>(parent, member, climbed, _reward) is not { } item) return null;
        _items.Add(item);
        return item;
    }
}
