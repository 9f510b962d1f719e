using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>How far the player has come with a crop: its level, and the parts that are found on the way to the next.</summary>
public class DataPlant : Data<ReferencePlant>
{
    private const int LockedParts = 4;

    /// <summary>What a part is worth that the player has already.</summary>
    private const int DuplicateGems = 3;

    public event Action? OnPartUnlocked;
    public event Action? OnLevelUp;

    /// <summary>-1 while the crop is locked.</summary>
    public int Level { get; private set; } = -1;

    /// <summary>Bit by bit, the parts that are found.</summary>
    [Saved("availability")]
    public long UnlockState { get; private set; }

    /// <summary>What the level makes of a plot's gold; 0 while the crop is locked.</summary>
    public double ProfitsLevelBonus => Level < 0 ? 0 : Table.plantLevelsProfitBonuses[Math.Min(Level, Table.LastLevel)] + 1;

    public PlantType PlantType => Reference?.plantType ?? PlantType.None;

    public bool Unlocked => Level >= 0;

    /// <summary>A level is reached and nothing of the next one found.</summary>
    public bool Completed => Unlocked && UnlockState == 0;

    public bool IsLastLevel => Level >= Table.LastLevel;

    public int PartsCount => Unlocked ? Table.plantLevelsPartsCount[Math.Min(Level, Table.plantLevelsPartsCount.Count - 1)] : LockedParts;

    private ReferencePlants Table => (ReferencePlants)ReferenceCollection!;

    public bool HasPart(int part) => (UnlockState & (1L << part)) != 0;

    /// <summary>Draws a part that is missing, or with <paramref name="fromAll"/> any. Above the last level all are duplicates.</summary>
    public int GetRandomUpgradable(bool fromAll, out bool duplicate)
    {
        var parts = Enumerable.Range(0, PartsCount).Where(part => fromAll || !HasPart(part)).ToArray();
        var drawn = parts.Length == 0 ? 0 : parts[ExtensionMethods.GetRnd(parts.Length, false)];
        duplicate = IsLastLevel || HasPart(drawn);
        return drawn;
    }

    /// <summary>Finds a part. The last one raises the level.</summary>
    public void UpgradeAt(int part)
    {
        if (HasPart(part) || IsLastLevel) return;
        UnlockState |= 1L << part;
        CheckLevel();
        OnPartUnlocked?.Invoke();
        Send();
    }

    /// <summary>Finds some parts. Gives how many of them the last level left over.</summary>
    public long UpgradeNTimes(long count)
    {
        for (; count > 0 && !IsLastLevel; count--) UpgradeAt(GetRandomUpgradable(false, out _));
        return count;
    }

    /// <summary>Pays parts that are there already. Gives the gems.</summary>
    public static double PayDuplicates(long count)
    {
        DataLorrish.Current.Gems.Increment(DuplicateGems * count);
        return DuplicateGems * count;
    }

    /// <summary>Opens a locked crop.</summary>
    public void ForceUnlock()
    {
        Log.Info("Force");
        UnlockState = (1 << LockedParts) - 1;
        CheckLevel();
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        var rest = UpgradeNTimes((long)price.GetAmount(payer, count));
        if (rest > 0) ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, PopupType.Gems, PayDuplicates(rest));
        return true;
    }

    protected override void OnLoaded() => CheckLevel();

    protected override void OnCreated() => UnlockState = Reference!.unlockState;

    /// <summary>A level may have lost parts since they were found: more than all is complete, too.</summary>
    private void CheckLevel()
    {
        var all = (1L << PartsCount) - 1;
        if (IsLastLevel || (UnlockState & all) != all) return;
        Level++;
        Log.Info($"levelup {Reference?.Name}");
        UnlockState = 0;
        Send();
        OnLevelUp?.Invoke();
    }
}
