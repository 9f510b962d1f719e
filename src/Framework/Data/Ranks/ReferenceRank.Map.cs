/*
 * Adds a rank's rewards and earnings bonus to the map that the base class writes, and reads both
 * back. Resources, slot and spawn go out as one table and are sorted into their separate fields
 * again by row type. The bonus belongs to the permanent bonus row, not to the rank, so reading
 * writes into that row, and even serializing may add grades to it.
 */
namespace Varnok;

/// <summary>The rank as a map: what generated ranks are copied through.</summary>
public partial class ReferenceRank
{
    private const string Gold = "resources.gold";
    private const string Gems = "resources.gems";

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["rewards"] = WrittenRewards().Serialize();
        dictionary["bonus"] = EnsureBonusGrade()?.settings[SettingName.Earning].current ?? 0f;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        ReadRewards(dictionary.Extract<JsonMap>("rewards"));
        EnsureBonusGrade()?.settings.Set(SettingName.Earning, new Clamper(dictionary.Extract<float>("bonus")));
    }

    /// <summary>Gold and gems always stand in the map, so whoever edits it finds them.</summary>
    private ReferencePrices WrittenRewards()
    {
        // A new list, so the placeholder rows never get into the rank's own rewards.
        var rows = new List<ReferencePrice>(rewardResources.Where(reward => reward.resourceId.Length > 0));
        if (!rows.Exists(row => row.resourceId == Gold)) rows.Insert(0, Nothing(Gold));
        if (!rows.Exists(row => row.resourceId == Gems)) rows.Add(Nothing(Gems));
        if (referenceRewardSlot != null) rows.Add(referenceRewardSlot);
        if (referenceRewardSpawn != null) rows.Add(referenceRewardSpawn);
        return new ReferencePrices { items = rows };
    }

    /// <summary>
    /// For a rank with id "ranks.3", gold gets "ranks.3.rewardResources.gold", the same id that
    /// OnFilled gives.
    /// </summary>
    private ReferenceRewardResource Nothing(string resourceId) => new() { id = RewardId(resourceId), order = 0, resourceId = resourceId };

    private void ReadRewards(JsonMap? table)
    {
        var read = new ReferencePrices();
        read.Deserealize(table);
        rewardResources = [];
        // Rewards is built once from these fields; without this it would go on paying the old
        // ones.
        _rewards = null;
        foreach (var row in read.items)
        {
            switch (row)
            {
                // Zero rows, such as untouched placeholders, fall to the default case and are
                // dropped.
                case ReferenceRewardUniversal reward when reward.amount != 0:
                    rewardResources.Add(reward);
                    break;
                case ReferenceRewardSlot slot:
                    referenceRewardSlot = slot;
                    break;
                case ReferenceRewardSpawn spawn:
                    referenceRewardSpawn = spawn;
                    break;
                default:
                    continue;
            }

            row.category = Category;
        }
    }

    /// <summary>The earnings bonus of this rank; the bonus gets copies of its last grade until it has one.</summary>
    private ReferenceBonusGrade? EnsureBonusGrade()
    {
        // With no grade there is nothing to copy. Otherwise grades are added until they outnumber
        // the level: at level 3, two become four.
        if (Bonus is not { } row || row.grades.items.Count == 0) return null;
        while (row.grades.items.Count <= level) row.AddGrade();
        return row.GetGrade(level);
    }
}
