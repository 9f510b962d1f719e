namespace Varnok;

/// <summary>The player's creatures. Of those of one level only the ones in the chosen branch of their epoch count.</summary>
public class DataUnitsPentrix : DataUnitsMerge
{
    // From the third level on, the best creature and the two levels below it are not for sale.
    private const long FirstGuardedLevel = 3;
    private const long GuardedLevels = 2;

    public long CollectedCount => All.Count(static unit => unit.OwnNumber > 0);

    /// <summary>Creatures that the player has, but has not looked at in the book yet.</summary>
    public long UnshowedCount => All.Count(static unit => unit is { OwnNumber: > 0, Showed: false });

    /// <summary>The creature at the end of the last epoch; nothing until the player has one.</summary>
    public DataUnitPentrix? Last => All.FirstOrDefault(static unit => unit is { OwnNumber: > 0, Reference.NextUnits.Count: 0 });

    /// <summary>Who has a creature of any branch has its level.</summary>
    public override DataUnitMerge? CurrentUnit => All.Where(static unit => unit.OwnNumber > 0).OrderBy(static unit => unit.Level).TakeWhile(static (unit, i) => unit.Level <= i + 1).LastOrDefault();

    public new IEnumerable<DataUnitPentrix> All => Items.OfType<DataUnitPentrix>();

    public override DataUnitPentrix? GetUnitByLevel(long level) => GetUnitByLevelAndEpoch(level, ReferenceEpochPentrix.Of(level));

    public DataUnitPentrix? GetUnitByLevelAndEpoch(long level, long epoch) => OfEpoch(epoch).FirstOrDefault(unit => unit.Level == level);

    public List<DataUnitPentrix> GetUnitsByEpoch(long epoch) => [.. OfEpoch(epoch)];

    /// <summary>
    /// The creature that earns most for its price among those that can be paid now. The best ones are not for sale, nor is
    /// the one that an advertisement brings. Who can pay none is shown the first.
    /// </summary>
    public DataUnitMerge? GetBestBuy(IPayer payer)
    {
        var (max, ads) = (MaxLevel, CurrentAdsUnit);
        DataUnitMerge? best = null;
        var bestRatio = 0.0;
        foreach (var unit in All)
        {
            if (unit.OwnNumber == 0 || (unit.Level >= FirstGuardedLevel && unit.Level >= max - GuardedLevels) || unit.Level == ads) continue;
            if (unit.Reference is not { } row) continue;
            var ratio = row.settings[SettingName.Earning].current / row.price.GetAmount(payer);
            if (ratio > bestRatio && row.price.Check(payer)) (best, bestRatio) = (unit, ratio);
        }

        return best ?? ItemsByLevel.GetValueOrDefault(1);
    }

    protected override DataUnitPentrix NewRecord() => new();

    private IEnumerable<DataUnitPentrix> OfEpoch(long epoch)
    {
        var branch = ExtensionsBase.GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.GetEpochByNumber(epoch)?.Branch ?? "";
        return All.Where(unit => unit.Reference is { } row && row.epoch == epoch && (row.branch.Length == 0 || row.branch == branch));
    }
}
