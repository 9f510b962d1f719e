namespace Varnok.KELBRIN;

/// <summary>How far the player has come on the way through all levels, and how many stars he has brought along.</summary>
public static class Campaign
{
    public const int StarsOfALevel = 3;

    /// <summary>How many levels are won: the next one's place in the table.</summary>
    public static int Level => (int)Math.Min(Value("longs.level"), Math.Max(0, Levels.Count - 1));

    /// <summary>The stars of the levels that are won.</summary>
    public static long Stars => Value("longs.stars");

    /// <summary>The most stars with which anybody got to the end.</summary>
    public static long BestStars => Value("longs.stars.best");

    /// <summary>How often the player has got to the end. Everybody throws faster then.</summary>
    public static long Rounds => Value("longs.rounds");

    public static int LevelCount => Levels.Count;

    public static ReferenceLevelKelbrin? CurrentLevel => Levels.ElementAtOrDefault(Level);

    /// <summary>What the player has not won yet and gets next.</summary>
    public static ReferenceWeaponKelbrin? NextWeapon =>
        ExtensionsBase.GetRefs<ReferenceWeaponsKelbrin>(ReferenceType.Weapons)?.items.Where(static row => !Owns(row)).MinBy(static row => row.wins);

    private static List<ReferenceLevelKelbrin> Levels => ExtensionsBase.GetRefs<ReferenceLevelsKelbrin>(ReferenceType.Scenes)?.items ?? [];

    private static DataWeaponsKelbrin? Weapons => ExtensionsBase.GetDatas<DataWeaponsKelbrin>(ReferenceType.Weapons);

    /// <summary>The weapon that the player has in hand.</summary>
    public static DataWeaponKelbrin? Weapon => Weapons?.Current as DataWeaponKelbrin;

    /// <summary>Whoever has got to the end once keeps all weapons, and nobody loses one that he has fired.</summary>
    public static bool Owns(ReferenceWeaponKelbrin weapon) =>
        Rounds > 0 || weapon.wins <= Value("longs.level") || weapon.Data is DataWeaponKelbrin { Shots: > 0 };

    public static void Take(DataWeaponKelbrin weapon) => Weapons?.Current = weapon;

    /// <summary>Counts the stars of a won level (one for itself) and hands over the weapon that comes with it. After the last level the way begins anew.</summary>
    public static LevelResult Win(bool isUnhurt, bool isHeads)
    {
        var number = Level + 1;
        var isLast = number == Levels.Count;
        var all = Stars + 1 + (isUnhurt ? 1 : 0) + (isHeads ? 1 : 0);
        var isBest = isLast && all > BestStars;
        var before = Weapons?.Items.FindAll(static record => record is DataWeaponKelbrin { Reference: { } row } && !Owns(row)) ?? [];
        Set("longs.level", isLast ? 0 : number);
        Set("longs.stars", isLast ? 0 : all);
        if (isLast) Set("longs.rounds", Rounds + 1);
        if (isBest) Set("longs.stars.best", all);
        var found = before.Find(static record => Owns(((DataWeaponKelbrin)record).Reference!)) as DataWeaponKelbrin;
        if (found != null) Take(found);
        return new LevelResult(number, isUnhurt, isHeads, all, isLast, isBest, found?.Reference);
    }

    private static long Value(string id) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Value ?? 0;

    private static void Set(string id, long value) => ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, id)?.Set(value);
}
