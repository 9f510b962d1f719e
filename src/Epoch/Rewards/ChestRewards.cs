using Varnok.Engine;

namespace Varnok;

/// <summary>What lies in a chest: its own rewards, and a creature near the player's best one if that has room.</summary>
public static class ChestRewards
{
    /// <summary>The rewards from which one will be drawn now.</summary>
    public static ReferenceRewardsRandom Fill(ReferenceRewardsRandom chest)
    {
        var filled = new ReferenceRewardsRandom { weight = true };
        filled.SetList([.. chest.items.Where(static reward => reward.resourceType != ReferenceType.Units).Select(static reward => reward.Clone())]);
        var units = ExtensionsBase.GetDatas<DataUnitsPentrix>(ReferenceType.Units);
        var best = units?.MaxLevel ?? 0;
        var low = Math.Max(0, best - 2);
        var level = (long)World.Current.Random.Range((float)low, best) + 1;
        if (units?.GetUnitByLevel(level) is not { DataEpoch: { Available: true, DataSlots.Free: > 0 } } unit) return filled;
        filled.items.Insert(0, new ReferenceRewardRandom
        {
            resourceType = ReferenceType.Units,
            resourceId = unit.ReferenceId,
            amount = 1,
            minAmount = low + 1,
            maxAmount = Math.Max(best, 1),
            textRight = "label_level_simple",
        });
        return filled;
    }

    /// <summary>Draws one reward, pays it and tells which; nothing if it could not be paid.</summary>
    public static IPrice? Pay(ReferenceRewardsRandom rewards, IPayer payer)
    {
        // The board may have filled up while the advertisement ran.
        rewards.items.RemoveAll(static row => row.resourceType == ReferenceType.Units && ExtensionsBase.GetData<DataUnitPentrix>(ReferenceType.Units, row.resourceId)?.DataEpoch is not { DataSlots.Free: > 0 });
        if (rewards.PaySimple(payer) is not (>= 0 and var drawn)) return null;
        var row = rewards.items[drawn];
        var reward = new ReferenceRewardUniversal(row.resourceType, row.resourceId, row.GetAmount(payer)) { id = row.id, category = row.category };
        return reward.FindRecord(payer)?.Reward(reward, payer, 1) == true ? reward : null;
    }
}
