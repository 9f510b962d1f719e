namespace Varnok;

/// <summary>An epoch: its board, how its eggs come, and what reaching it pays. Epoch n holds the levels 5n+1 to 5n+5.</summary>
public class ReferenceEpochPentrix : ReferenceSelectableObject
{
    /// <summary>How many levels an epoch holds.</summary>
    public const long Levels = 5;

    private const float UsualCount = 4;
    private const float UsualSeconds = 28800;

    public long epoch;

    /// <summary>Creatures that its board can hold.</summary>
    public long slots = 10;

    /// <summary>Paid once, when the player has seen the new epoch.</summary>
    public ReferenceRewardsUniversal rewards = new();

    /// <summary>How many eggs wait, how long one takes, and of which level it is, while no bonus says so.</summary>
    public Settings settings = new();

    /// <summary>Eggs come onto the board by themselves.</summary>
    public bool autoSpawn;

    // The bonuses whose present grades say the same. The last one also has to be bought before any egg comes.
    [NotSaved]
    public ReferenceGetter bonusUnitLevel = new(ReferenceType.PermatentBonuses, "permanentBonuses.level.spawn.0");

    [NotSaved]
    public ReferenceGetter bonusUnitTimer = new(ReferenceType.PermatentBonuses, "permanentBonuses.time.spawn.0");

    [NotSaved]
    public ReferenceGetter bonusUnitAmount = new(ReferenceType.PermatentBonuses, "permanentBonuses.amount.spawn.0");

    /// <summary>The longest value is the time from one egg to the next, in seconds.</summary>
    public Clamper UnitGenerationTimer => Find(bonusUnitTimer, SettingName.Timer);

    /// <summary>The longest value is how many eggs can wait.</summary>
    public Clamper UnitGenerationAmount => Find(bonusUnitAmount, SettingName.Count);

    /// <summary>The present value is the level of what hatches.</summary>
    public Clamper UnitGenerationLevel => Find(bonusUnitLevel, SettingName.Level);

    /// <summary>The epoch to which a level belongs.</summary>
    public static long Of(long level) => (level - 1) / Levels;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        foreach (var (key, bonus, name) in FirstGrades) dictionary[key] = (long)(FirstOf(bonus)?[name].current ?? 0);
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        if (!settings.Contains(SettingName.Count)) settings.Set(SettingName.Count, new Clamper(0, 0, UsualCount));
        if (!settings.Contains(SettingName.Timer)) settings.Set(SettingName.Timer, new Clamper(0, UsualSeconds, UsualSeconds));
        foreach (var (key, bonus, name) in FirstGrades)
            if (FirstOf(bonus) is { } grade) grade[name].current = dictionary.Extract<long>(key);
    }

    /// <summary>What a map of the row says of the first grades of its bonuses.</summary>
    private (string Key, ReferenceGetter Bonus, SettingName Name)[] FirstGrades =>
    [
        ("unitGenerationLevel", bonusUnitLevel, SettingName.Level),
        ("unitGenerationTimer", bonusUnitTimer, SettingName.Timer),
        ("unitGenerationCap", bonusUnitAmount, SettingName.Count),
    ];

    private static Settings? FirstOf(ReferenceGetter bonus) => bonus.GetRef<ReferencePermanentBonus>()?.GetGrade(0)?.settings;

    private Clamper Find(ReferenceGetter bonus, SettingName name) =>
        (bonus.GetData<DataPermanentBonus>()?.CurrentGrade?.settings ?? settings)[name];
}

/// <summary>The epochs, and the pauses of the boost that brings eggs sooner.</summary>
public class ReferenceEpochsPentrix() : ReferenceTable<ReferenceEpochPentrix>(ReferenceType.Epochs)
{
    /// <summary>Doubles what was earned while the player was away.</summary>
    public ReferencePriceAds offLineEarningAdsPrice = new();

    /// <summary>Met when the boost may be taken again.</summary>
    public RequirementTimeResource requirementTimeBoostCooldown = new();

    /// <summary>Met while no boost runs.</summary>
    public RequirementTimeResource requirementTimeBoostAction = new();

    /// <summary>Met when the next boost costs nothing.</summary>
    public RequirementTimeResource requirementTimeBoostFree = new();
}
