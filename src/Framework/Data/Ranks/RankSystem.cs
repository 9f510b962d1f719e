using Varnok.Engine;

namespace Varnok;

/// <summary>Finds the rank that the player's experience reaches, and pays and announces every new one.</summary>
public class RankSystem : StaticBehaviour, IRankSystem
{
    [ContentKey("row")]
    public string expResourceId = "resources.experience";

    /// <summary>Opened for a new rank; none for <see cref="Page.None"/>.</summary>
    public Page callPageOnLevelUp = Page.LevelUp;

    /// <summary>The bonus that lowers all thresholds by a percentage.</summary>
    public ReferenceGetter discountBonus = new(ReferenceType.PermatentBonuses, "permanentBonus.discount.merges");

    private DataResource? _resource;
    private Data? _discount;
    private ReferenceRanks? _ranks;
    private long _paidLevel;
    private bool _updating;
    private bool _updateAgain;

    public override StaticType StaticType => StaticType.RankSystem;

    /// <summary>None before the profile is loaded. The first one found is taken silently: only ranks reached in play are paid.</summary>
    public virtual IRank? Current { get; private set; }

    /// <summary>What the discount leaves of a threshold.</summary>
    private float Factor => 1 + (((_discount ?? EarlyDiscount)?.GetBonus(SettingName.Discount) ?? 0) * -0.01f);

    /// <summary>Quests ask for a rank while the profile is still being loaded.</summary>
    private Data? EarlyDiscount => _resource == null ? discountBonus.Data : null;

    public virtual IRank? GetRank(int index) =>
        _ranks is { items.Count: > 0 } ranks ? ranks.items[Math.Clamp(index, 0, ranks.items.Count - 1)] : null;

    public virtual IRank? GetRank(double experience)
    {
        if (_ranks == null) return null;
        var factor = Factor;
        var above = _ranks.items.FindIndex(Math.Min(1, _ranks.items.Count), rank => rank.Cost * factor > experience);
        return GetRank(above < 0 ? _ranks.items.Count - 1 : above - 1);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) Bind();
        else if (message == Message.ServerClick) Current = null;
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        _ranks = GetRefs<ReferenceRanks>(ReferenceType.Ranks);
        _ranks?.Generate();
    }

    private void Bind()
    {
        Unfollow();
        _resource = GetData<DataResource>(ReferenceType.Resources, expResourceId);
        _discount = discountBonus.Data;
        Follow(_resource, OnExperienceUpdate);
        Follow(_discount, OnExperienceUpdate);
        OnExperienceUpdate();
    }

    /// <summary>A rank's reward may bring experience itself: that is looked at when the rank is done.</summary>
    private void OnExperienceUpdate()
    {
        _updateAgain = true;
        if (_updating) return;
        _updating = true;
        try
        {
            while (_updateAgain)
            {
                _updateAgain = false;
                if (RankInit() is { } rank) Take(rank);
            }
        }
        finally
        {
            _updating = false;
        }
    }

    /// <summary>The rank of the present experience, with its progress.</summary>
    private IRank? RankInit()
    {
        if (_resource == null || GetRank(_resource.Value) is not { } rank) return null;
        var next = GetRank((int)Math.Min(rank.Level, int.MaxValue))!;
        rank.Expa = new Clamper((float)(rank.Cost * Factor), (float)_resource.Value, (float)(next.Cost * Factor));
        return rank;
    }

    private void Take(IRank rank)
    {
        if (rank == Current)
        {
            rank.OnUpdate?.Invoke();
            return;
        }

        if (Current == null)
        {
            Current = rank;
            _paidLevel = rank.Level;
            return;
        }

        var before = _paidLevel;
        while (_paidLevel < rank.Level) Pay(++_paidLevel);
        Current = rank;
        Subscribers.DeliverInAnyCase(Message.RankUp, [rank]);
        if (rank.Level <= before) return;
        if (callPageOnLevelUp != Page.None) Pages.Queue(now: true, callPageOnLevelUp, rank);
        Analytics?.SendEvent("level_unlock", new() { ["level_id"] = rank.Level });
    }

    private void Pay(long level)
    {
        if (Profile is { } profile && GetRank((int)level - 1) is ReferenceRank rank) rank.Reward(profile);
    }
}
