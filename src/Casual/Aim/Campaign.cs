using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>How far the player has come on the way through all levels. Those that are won can be played again.</summary>
public static class Campaign
{
    /// <summary>How many levels are won.</summary>
    public static int Won => (int)Math.Min(Value("longs.level"), Levels.Count);

    /// <summary>The chosen level's place in the table.</summary>
    public static int Level => (int)Math.Clamp(Value("longs.chosen"), 0, Furthest);

    /// <summary>The first level that is not won yet, else the last one.</summary>
    public static int Furthest => Math.Max(0, Math.Min(Won, Levels.Count - 1));

    public static int LevelCount => Levels.Count;

    /// <summary>Which level is chosen.</summary>
    public static string LevelText => "aim_level".Translate().Format(Level + 1, LevelCount);

    public static ReferenceLevelKelbrin? CurrentLevel => Levels.ElementAtOrDefault(Level);

    /// <summary>What the player has not won yet and gets next.</summary>
    public static ReferenceWeaponKelbrin? NextWeapon =>
        ExtensionsBase.GetRefs<ReferenceWeaponsKelbrin>(ReferenceType.Weapons)?.items.Where(static row => !Owns(row)).MinBy(static row => row.wins);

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

    private static DataWeaponsKelbrin? Weapons => ExtensionsBase.GetDatas<DataWeaponsKelbrin>(ReferenceType.Weapons);

    /// <summary>The weapon that the player has in hand.</summary>
    public static DataWeaponKelbrin? Weapon => Weapons?.Current as DataWeaponKelbrin;

    /// <summary>Nobody loses a weapon that he has fired.</summary>
    public static bool Owns(ReferenceWeaponKelbrin weapon) => weapon.wins <= Won || weapon.Data is DataWeaponKelbrin { Shots: > 0 };

    public static void Take(DataWeaponKelbrin weapon) => Weapons?.Current = weapon;

    /// <summary>Goes to a level that is won, or to the first one that isn't.</summary>
    public static void Choose(int level) => Set("longs.chosen", Math.Clamp(level, 0, Furthest));

    /// <summary>Notes that the chosen level is won, and goes on to the one behind it. A weapon that comes with it is the player's to take.</summary>
    public static LevelResult Win()
    {
        var number = Level + 1;
        var next = NextWeapon;
        if (number > Won) Set("longs.level", number);
        Choose(number);
        return new LevelResult(number, number == LevelCount, next != null && Owns(next) ? next : null);
    }

    private static long Value(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;

    private static void Set(string id, long value) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Set(value);
}
