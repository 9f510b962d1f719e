using System.Numerics;
using static Varnok.ExtensionMethods;

namespace Varnok.LORRISH;

/// <summary>Where a crop's pictures stand on a plot, how large, and which way they look.</summary>
internal static class PlantLayout
{
    private static readonly Vector2[] Three = [new(40, 40), new(-60, 80), new(0, 120)];
    private static readonly Vector2[] Four = [new(0, 10), new(-100, 60), new(100, 60), new(0, 110)];
    private static readonly Vector2[] Six = [new(0, 10), new(-65, 45), new(110, 60), new(-130, 80), new(45, 95), new(-20, 130)];
    private static readonly Vector2[] Seven = [new(-50, 30), new(50, 30), new(-100, 70), new(0, 70), new(100, 70), new(-50, 110), new(50, 110)];
    private static readonly Vector2[] Nine = [new(0, 10), new(-75, 45), new(75, 45), new(-150, 80), new(0, 80), new(150, 80), new(-75, 115), new(75, 115), new(0, 150)];

    private static readonly Vector2[] Sixteen =
    [
        new(0, 10), new(-30, 25), new(30, 25), new(0, 40), new(-120, 65), new(-150, 80), new(-90, 80), new(-120, 95),
        new(120, 65), new(150, 80), new(90, 80), new(120, 95), new(0, 120), new(-30, 135), new(30, 135), new(0, 150),
    ];

    private static readonly Vector2[] TwentyFour =
    [
        new(0, 10), new(30, 25), new(-30, 25), new(0, 40), new(-60, 40), new(-30, 55), new(-90, 55), new(-60, 70),
        new(-120, 70), new(-90, 85), new(-150, 85), new(-120, 100), new(120, 65), new(150, 80), new(90, 80), new(120, 95),
        new(60, 95), new(90, 110), new(30, 110), new(60, 125), new(0, 125), new(30, 140), new(-30, 140), new(0, 155),
    ];

    private static readonly float[] Waves = [0.7f, 1.2f, 1.2f, 0.7f, 0.9f, 0.7f, 1.2f, 1.2f, 0.7f];

    /// <summary>From the back to the front. Some draw places and sizes anew each time.</summary>
    public static IEnumerable<Spot> Of(SeedsImageDensity density)
    {
        var turned = _50x50() ? -1 : 1;
        return density switch
        {
            SeedsImageDensity.C1 => Place([new(0, 30)]),
            // Both count as the first one.
            SeedsImageDensity.C2 => Place([new(40, 40), new(-20, 120)], at => new(at == 0 ? turned : turned < 0 || !_50x50() ? -1 : 1, 1)).Select(static spot => spot with { Index = 0 }),
            SeedsImageDensity.C3 => Place(Three, at => new(at switch { 0 => turned, 1 => 1, _ => -turned }, 1)),
            SeedsImageDensity.C4 => Place(Four),
            SeedsImageDensity.C6 => Place(Six),
            SeedsImageDensity.C61 => Place(Six, static _ => new(0.6f + GetRndF(0.4f, false))),
            SeedsImageDensity.C7 => Place(Seven),
            SeedsImageDensity.C9 => Place(Nine),
            SeedsImageDensity.C17 => Place(Sixteen),
            SeedsImageDensity.C24 => Place(TwentyFour),
            SeedsImageDensity.C31 => Place([new(40, 0), new(-100, 50), new(0, 60)], at => at switch { 0 => new(turned, 1), 1 => new(-turned * 0.5f, 0.5f), _ => new(-turned, 1) }),
            SeedsImageDensity.C63 => WithChildren(),
            SeedsImageDensity.C66 => Place(Six).SelectMany(static spot => new[]
            {
                spot with { Position = spot.Position + new Vector2(-4, 2), Scale = new(-0.6f, 0.6f) },
                spot with { Position = spot.Position + new Vector2(-10, 0) },
            }),
            SeedsImageDensity.C92 => Place(Nine, static at => new(Waves[at])),
            SeedsImageDensity.C121 => Place([new(80, 40), new(-100, 50), new(0, 80)], static at => at == 2 ? Vector2.One : Mirrored(0.7f, 0.2f)),
            SeedsImageDensity.C131 => Place([new(-30, 20), new(100, 50), new(-110, 70), new(0, 80)], static at => at == 3 ? Vector2.One : Mirrored(0.6f, 0.3f)),
            SeedsImageDensity.C641 => WithNeighbours(),
            SeedsImageDensity.C1002 => Place([new(60, 30), new(-60, 70)], static at => Sized(at == 0 ? -1 : 1, 0.8f, 0.2f)),
            SeedsImageDensity.C1003 => Place([new(40, 20), new(-80, 40), new(0, 70)], at => Sized(at switch { 0 => turned, 1 => 1, _ => -turned }, 0.8f, 0.2f)),
            SeedsImageDensity.C1004 => Place([new(30, 20), new(-80, 40), new(100, 65), new(-10, 100)], at => Sized(at switch { 0 => turned, 2 => -turned, _ => 1 }, 0.7f, 0.3f)),
            SeedsImageDensity.C1005 => Place([new(40, 20), new(-40, 40), new(100, 70), new(-100, 80), new(-10, 110)], static _ => Stretched(0.7f, 0.3f)),
            SeedsImageDensity.C1006 => Place([new(40, 10), new(-40, 20), new(0, 50), new(-120, 70), new(-85, 100), new(30, 110)], static _ => Stretched(0.6f, 0.4f)),
            SeedsImageDensity.C1040 => Place([new(50, 40), new(-90, 40), new(50, 110), new(-80, 110)], static _ => Stretched(0.8f, 0.2f)),
            SeedsImageDensity.C10022 => Place([new(60, 30), new(-60, 70)], static at => at == 0 ? new(-0.4f, 0.4f) : Vector2.One),
            _ => [],
        };
    }

    /// <summary>The last place is the farthest back and comes first. Sizes are asked for by the place in the list.</summary>
    private static IEnumerable<Spot> Place(Vector2[] places, Func<int, Vector2>? scale = null)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var at = places.Length - 1 - i;
            yield return new Spot(i, places[at], scale?.Invoke(at) ?? Vector2.One);
        }
    }

    /// <summary>Three of the six carry a small one.</summary>
    private static IEnumerable<Spot> WithChildren()
    {
        List<int> parents = [0, 1, 2, 3, 4, 5];
        for (var i = 0; i < 3; i++) parents.GetAtRandom(0, int.MaxValue, true);
        return Place(Six).Select(spot => spot with { Position = spot.Position + new Vector2(-10, 0), HasChild = parents.Contains(spot.Index) });
    }

    /// <summary>Four of the six have a small one beside them, most of which look the other way.</summary>
    private static IEnumerable<Spot> WithNeighbours()
    {
        foreach (var spot in Place(Six))
        {
            yield return spot with { Position = spot.Position + new Vector2(-10, 0) };
            if (spot.Index is 3 or 5) continue;
            var size = GetRndF(0.4f, false) + 0.3f;
            yield return spot with { Position = spot.Position + new Vector2(10, -10), Scale = new(GetRnd(10, false) < 8 ? -size : size, size) };
        }
    }

    private static Vector2 Sized(int sign, float least, float range)
    {
        var size = GetRndF(range, false) + least;
        return new Vector2(size * sign, size);
    }

    private static Vector2 Mirrored(float least, float range)
    {
        var size = GetRndF(range, false) + least;
        return new Vector2(_50x50() ? -size : size, size);
    }

    /// <summary>Who looks the other way is as broad as a full one.</summary>
    private static Vector2 Stretched(float least, float range)
    {
        var size = GetRndF(range, false) + least;
        return new Vector2(_50x50() ? -1 : size, size);
    }

    /// <param name="Index">Some ways to live differ by it.</param>
    public readonly record struct Spot(int Index, Vector2 Position, Vector2 Scale, bool HasChild = false);
}
