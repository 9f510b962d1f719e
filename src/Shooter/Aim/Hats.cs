namespace Varnok.KELBRIN;

/// <summary>What the player has won for his head, and what he wears.</summary>
public static class Hats
{
    public static List<ReferenceHatKelbrin> All => ExtensionsBase.GetRefs<ReferenceHatsKelbrin>(ReferenceType.Selectable)?.items ?? [];

    public static ReferenceHatKelbrin? Worn => Records?.Current?.Reference as ReferenceHatKelbrin;

    private static DataSelectableObjects? Records => ExtensionsBase.GetDatas<DataSelectableObjects>(ReferenceType.Selectable);

    /// <summary>What a storm brings.</summary>
    public static ReferenceHatKelbrin? Of(ReferenceStormKelbrin storm) => All.Find(hat => hat.storm == storm.id);

    /// <summary>The next one that only stars bring.</summary>
    public static ReferenceHatKelbrin? NextForStars => All.Where(static hat => hat.stars > Campaign.Stars).MinBy(static hat => hat.stars);

    public static bool Owns(ReferenceHatKelbrin hat) =>
        Campaign.Stars >= hat.stars && (hat.level.Length == 0 || IsWon(ReferenceType.Scenes, hat.level)) && (hat.storm.Length == 0 || IsWon(ReferenceType.Stages, hat.storm));

    /// <summary>Whoever has played before there were hats wears the best one that he has won, and finds the storms.</summary>
    public static void Recall()
    {
        if (ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.hats") is not { Value: 0 } known) return;
        known.Set(1);
        if (All.FindLast(Owns) is { } best) Wear(best);
        if (Campaign.Won == Campaign.LevelCount) Campaign.Choose(Campaign.Furthest);
    }

    /// <summary>Puts it on.</summary>
    public static void Wear(ReferenceHatKelbrin hat)
    {
        Records?.Current = hat.Data as DataSelectableObject;
        ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager)?.Dress();
    }

    /// <summary>Does something that may bring hats. The first of the new ones is put on at once: a trophy before one for stars.</summary>
    public static List<ReferenceHatKelbrin> Win(Action deed)
    {
        var missing = All.FindAll(static hat => !Owns(hat));
        deed();
        var won = missing.Where(Owns).OrderBy(static hat => hat.stars).ToList();
        if (won is [var first, ..]) Wear(first);
        return won;
    }

    private static bool IsWon(ReferenceType type, string id) => ExtensionsBase.GetData<DataLevelKelbrin>(type, id) is { IsWon: true };
}
