using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>A rank: the experience that it asks for and what reaching it pays.</summary>
public partial class ReferenceRank : Reference, IRank, IFilled
{
    private const string Category = "level_up";

    /// <summary>From 1; the table numbers its ranks.</summary>
    public long level = 1;

    /// <summary>The experience that reaches the rank.</summary>
    [Saved("cost")]
    public double exp = -1;

    [NotSaved]
    public List<ReferenceRewardUniversal> rewardResources = [];

    /// <summary>More places on the track.</summary>
    [NotSaved]
    public ReferenceRewardSpawn? referenceRewardSpawn;

    /// <summary>More slots on the board.</summary>
    [NotSaved]
    public ReferenceRewardSlot? referenceRewardSlot;

    /// <summary>The permanent bonus whose grades are numbered like the ranks.</summary>
    [NotSaved]
    public ReferenceGetter bonus = new(ReferenceType.PermatentBonuses, "permanentBonus.earnings");

    /// <summary>The growth of the threshold, where ranks are generated from this one.</summary>
    [NotSaved]
    public double coeff = 1;

    private Sprite? _iconSprite;
    private ReferencePrices? _rewards;

    public ReferenceRank() => type = ReferenceType.Ranks;

    public virtual Action? OnUpdate { get; set; }

    /// <summary>The badge: the icon's picture, unless another is set.</summary>
    public virtual Sprite? IconSprite
    {
        get => _iconSprite ??= icon.Length > 0 ? VelmoreBase.ResourcesLoader?.Load<Sprite>(icon) : null;
        set => _iconSprite = value;
    }

    [NotSaved]
    public virtual Clamper? Expa { get; set; }

    public virtual double Cost
    {
        get => exp;
        set => exp = value;
    }

    public virtual long Level
    {
        get => level;
        set => level = value;
    }

    /// <summary>Built once: the resources that are worth something, then slots, then places on the track.</summary>
    public virtual ReferencePrices Rewards => _rewards ??= CollectRewards();

    /// <summary>The earnings bonus of this rank.</summary>
    public ReferenceBonusGrade? BonusGrade => Bonus?.GetGrade(level);

    /// <summary>Not every game has it.</summary>
    private ReferencePermanentBonus? Bonus =>
        bonus.GetRefs<ReferenceCollection>()?.ItemsDict.GetValueOrDefault(bonus.ReferenceId) as ReferencePermanentBonus;

    /// <summary>The rank that continues a row of two: like the right one, with a threshold that has grown by its ratio.</summary>
    public static ReferenceRank operator +(ReferenceRank left, ReferenceRank right)
    {
        var next = right.Clone();
        next.SetLevel(right.level + 1);
        next.exp = Math.Truncate(right.exp * right.coeff);
        next.id = $"ranks.00{next.level}";
        return next;
    }

    public bool Reward(IPayer payer) => Rewards.Pay(payer);

    public void SetLevel(long level)
    {
        this.level = level;
        name = level.ToString(CultureInfo.InvariantCulture);
    }

    public void SetCoeff(double coeff) => this.coeff = coeff;

    public void OnFilled()
    {
        foreach (var reward in rewardResources) Complete(reward, RewardId(reward.resourceId));
        if (referenceRewardSlot != null) Complete(referenceRewardSlot, id + ".rewardSlot");
        if (referenceRewardSpawn != null) Complete(referenceRewardSpawn, id + ".rewardSpawn");
    }

    private string RewardId(string resourceId) => $"{id}.rewardResources.{resourceId.Split('.')[^1]}";

    private static void Complete(ReferencePrice reward, string id)
    {
        if (reward.id.Length == 0) reward.id = id;
        if (reward.category.Length == 0) reward.category = Category;
    }

    private ReferencePrices CollectRewards()
    {
        var rewards = new ReferencePrices();
        foreach (var reward in rewardResources)
            if (reward.resourceId.Length > 0 && reward.amount != 0) rewards.items.Add(reward);
        if (referenceRewardSlot is { } slot && slot.amount != 0) rewards.items.Add(slot);
        if (referenceRewardSpawn is { } spawn && spawn.amount != 0) rewards.items.Add(spawn);
        return rewards;
    }
}
