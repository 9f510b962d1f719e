using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>
/// How far the player has come on the way through all levels, and which stars he has. Levels that are won can be played again;
/// behind the last one come the storms.
/// </summary>
public static class Campaign
{
    public const int StarsOfALevel = 3;

    /// <summary>Before each level kept its stars, so many levels were a round, and only a round's stars were counted.</summary>
    private const int LevelsOfARound = 24;

    /// <summary>How many levels are won.</summary>
    public static int Won => (int)Math.Min(Value("longs.level"), Levels.Count);

    /// <summary>The chosen level's place in the table. Storms go on counting.</summary>
    public static int Level => (int)Math.Clamp(Value("longs.chosen"), 0, Furthest);

    /// <summary>The first level or storm that is not won yet, else the last one.</summary>
    public static int Furthest => Won < Levels.Count ? Won : Math.Max(0, Levels.Count + Math.Min(Storms.Count - 1, Storms.TakeWhile(static storm => storm.Record is { IsWon: true }).Count()));

    public static int Stars => Records.Sum(static record => record.Stars);

    public static int AllStars => Levels.Count * StarsOfALevel;

    public static int LevelCount => Levels.Count;

    /// <summary>Which level or storm is chosen.</summary>
    public static string LevelText => Storm == null ? "aim_level".Translate().Format(Level + 1, LevelCount) : "aim_storm".Translate().Format(Level - LevelCount + 1, Storms.Count);

    public static ReferenceLevelKelbrin? CurrentLevel => Level < Levels.Count ? Levels[Level] : Storm;

    /// <summary>The chosen storm, if it is one.</summary>
    public static ReferenceStormKelbrin? Storm => Storms.ElementAtOrDefault(Level - Levels.Count);

    /// <summary>What the player has of the chosen level.</summary>
    public static DataLevelKelbrin? Record => CurrentLevel?.Record;

    /// <summary>What the player has not won yet and gets next.</summary>
    public static ReferenceWeaponKelbrin? NextWeapon =>
        ExtensionsBase.GetRefs<ReferenceWeaponsKelbrin>(ReferenceType.Weapons)?.items.Where(static row => row.gifts == 0 && !Owns(row)).MinBy(static row => (row.wins, row.stars));

    /// <summary>The next boss on the way who has not fallen yet, and how many levels are to be won before him.</summary>
    public static (ReferenceUnitKelbrin? Boss, int Levels) NextBoss
    {
        get
        {
            var known = Levels.Take(Won).Select(static level => level.bossID).Append("").ToHashSet();
            var way = Levels.Skip(Won).TakeWhile(level => known.Contains(level.bossID)).Count();
            return (Won + way < Levels.Count ? ExtensionsBase.GetRef<ReferenceUnitKelbrin>(ReferenceType.Units, Levels[Won + way].bossID) : null, way);
        }
    }

    private static List<ReferenceLevelKelbrin> Levels => ExtensionsBase.GetRefs<ReferenceLevelsKelbrin>(ReferenceType.Scenes)?.items ?? [];

    /// <summary>What is chosen, by number and name.</summary>
    public static string NextText
    {
        get
        {
            var name = (CurrentLevel?.name).Translate();
            return Storm == null ? "aim_then".Translate().Format(Level + 1, name) : "aim_about".Translate().Format(LevelText, name);
        }
    }

    /// <summary>All who lead a level, in their order.</summary>
    public static List<string> Bosses => Levels.Where(static level => level.bossID.Length > 0).Select(static level => level.bossID).Distinct().ToList();

    private static List<ReferenceStormKelbrin> Storms => ExtensionsBase.GetRefs<ReferenceStormsKelbrin>(ReferenceType.Stages)?.items ?? [];

    private static IEnumerable<DataLevelKelbrin> Records => ExtensionsBase.GetDatas<DataLevelsKelbrin>(ReferenceType.Scenes)?.All ?? [];

    private static DataWeaponsKelbrin? Weapons => ExtensionsBase.GetDatas<DataWeaponsKelbrin>(ReferenceType.Weapons);

    /// <summary>The weapon that the player has in hand.</summary>
    public static DataWeaponKelbrin? Weapon => Weapons?.Current as DataWeaponKelbrin;

    /// <summary>The weapon that does most in the chosen level, of those that the player has.</summary>
    public static ReferenceWeaponKelbrin? Suited =>
        CurrentLevel?.suits.Select(static id => ExtensionsBase.GetRef<ReferenceWeaponKelbrin>(ReferenceType.Weapons, id)).FirstOrDefault(static weapon => weapon != null && Owns(weapon));

    /// <summary>Nobody loses a weapon that he has fired.</summary>
    public static bool Owns(ReferenceWeaponKelbrin weapon) =>
        weapon.Data is DataWeaponKelbrin { Shots: > 0 } or DataWeaponKelbrin { IsGiven: true } || (weapon.wins <= Won && weapon.stars <= Stars && weapon.gifts <= Value("longs.daily"));

    public static void Take(DataWeaponKelbrin weapon) => Weapons?.Current = weapon;

    /// <summary>Goes to a level that is won, or to the first one that isn't.</summary>
    public static void Choose(int level) => Set("longs.chosen", Math.Clamp(level, 0, Furthest));

    public static void Choose(ReferenceStormKelbrin storm) => Choose(Levels.Count + Storms.IndexOf(storm));

    /// <summary>Whoever has won everything here is after stars: goes to the next level where some are missing.</summary>
    public static void ChooseMissing(int from) =>
        Choose(Enumerable.Range(from, LevelCount).Select(static level => level % LevelCount).FirstOrDefault(static level => Find(level) is { Stars: < StarsOfALevel }, Furthest));

    /// <summary>Notes the stars of a won level (one for itself) and goes on. A weapon that comes with it is the player's to take.</summary>
    public static LevelResult Win(bool isUnhurt, bool isHeads)
    {
        var number = Level + 1;
        var isNew = number > Won;
        var before = Weapons?.Items.FindAll(static record => record is DataWeaponKelbrin { Reference: { } row } && !Owns(row)) ?? [];
        var record = Record;
        var hats = Hats.Win(() =>
        {
            record?.Win(isUnhurt, isHeads);
            if (isNew) Set("longs.level", number);
        });
        if (isNew) Choose(number);
        else ChooseMissing(number);
        var found = before.Find(static record => Owns(((DataWeaponKelbrin)record).Reference!)) as DataWeaponKelbrin;
        return new LevelResult(number, record?.IsUnhurt == true, record?.IsHeads == true, isNew && number == LevelCount, found?.Reference, hats);
    }

    /// <summary>Gives the levels the stars that were only counted together before.</summary>
    public static void Recall()
    {
        var rounds = Value("longs.rounds");
        if (Stars > 0 || (rounds == 0 && Won == 0)) return;
        var won = rounds > 0 ? LevelsOfARound : Won;
        var more = (rounds > 0 ? Value("longs.stars.best") : Value("longs.stars")) - won;
        for (var level = 0; level < won; level++, more -= StarsOfALevel - 1) Find(level)?.Win(isUnhurt: more > 0, isHeads: more > 1);
        Set("longs.level", won);
        Choose(won);
    }

    private static DataLevelKelbrin? Find(int level) => Levels.ElementAtOrDefault(level)?.Record;

    private static long Value(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;

    private static void Set(string id, long value) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Set(value);
}
