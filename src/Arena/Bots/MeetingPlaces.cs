using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Free people stand together on squares and crossings: a group comes to a place that nobody sees and where nobody is.</summary>
public class MeetingPlaces(Engine.World world)
{
    /// <summary>The team of the spawn points that mark them.</summary>
    private const int Team = -2;

    /// <summary>Enough to find nearly the nearest one.</summary>
    private const int Tries = 60;

    /// <summary>Round the screen, as a group takes some room.</summary>
    private const float Margin = 0.2f;

    /// <summary>The same for those who come towards him.</summary>
    private const float Edge = 0.1f;

    /// <summary>Without anybody around a place it is free.</summary>
    private const float Free = 7;

    /// <summary>Between so many steps from the player a street party is held.</summary>
    private const float Close = 45;
    private const float Far = 90;

    /// <summary>For who lies behind it is nearer, and not where a stronger crowd is.</summary>
    private const float Beside = 24;
    private const float Guarded = 30;

    private const float Radius = 6;
    private const int Spots = 7;

    private readonly Clamper _size = new(8, 8, 15);

    /// <summary>Those that the player meets are small and many: something is always in sight, and yet he grows no quicker than others.</summary>
    private readonly Clamper _nearSize = new(2, 2, 4);
    private readonly Dictionary<Transform, List<Transform>> _spots = [];
    private Transform? _place;
    private int _left;
    private int _groups;

    /// <summary>
    /// Where the next one comes to, and between which spots he strolls there. The player is where he will soon be: people wait
    /// on his way, not behind his back.
    /// </summary>
    public (Vector3 Place, List<Transform> Spots)? Next(Vector3? player)
    {
        if (_left-- <= 0)
        {
            var isNear = ++_groups % 3 != 0 && player != null;
            (_place, _left) = (Choose(player, isNear), (int)(isNear ? _nearSize : _size).RandomValue() - 1);
        }

        return _place == null ? null : Near(_place);
    }

    /// <summary>Some seconds away from the player, and as near as can be to his strongest rival: it is a race.</summary>
    public Transform? Party(Vector3 player, Vector3 rival)
    {
        var (best, least) = ((Transform?)null, float.MaxValue);
        for (var i = 0; i < Tries && VelmoreBase.RespawnController?.GetPoint(Team, Free) is { } place; i++)
        {
            var distance = Vector3.Distance(place.Position, rival);
            if (distance < least && Vector3.Distance(place.Position, player) is > Close and < Far && !IsSeen(place.Position)) (best, least) = (place, distance);
        }

        return best;
    }

    /// <summary>A few seconds away from a player who lies behind, best where none of the stronger rivals is.</summary>
    public Transform? Comfort(Vector3 player, IReadOnlyList<Vector3> stronger)
    {
        var (best, least) = ((Transform?)null, float.MaxValue);
        for (var i = 0; i < Tries && VelmoreBase.RespawnController?.GetPoint(Team, Free) is { } place; i++)
        {
            var distance = Vector3.Distance(place.Position, player);
            if (distance is < Beside or > Far) continue;
            if (stronger.Any(rival => Vector3.Distance(rival, place.Position) < Guarded)) distance += Guarded;
            if (distance < least) (best, least) = (place, distance);
        }

        return best;
    }

    /// <summary>Somewhere at a place, and between which spots one strolls there.</summary>
    public (Vector3 Place, List<Transform> Spots) Near(Transform place)
    {
        if (!_spots.TryGetValue(place, out var spots)) _spots[place] = spots = MakeSpots(place);
        return (spots[world.Random.Range(0, spots.Count)].Position + (new Vector3(world.Random.Range(-1f, 1f), 0, world.Random.Range(-1f, 1f)) * 2), spots);
    }

    /// <summary>Two of three groups come just beyond the player's screen, so that his streets are never empty for long.</summary>
    private Transform? Choose(Vector3? player, bool isNear)
    {
        var (best, least) = ((Transform?)null, float.MaxValue);
        for (var i = 0; i < Tries && VelmoreBase.RespawnController?.GetPoint(Team, Free) is { } place; i++)
        {
            var distance = Vector3.Distance(place.Position, player ?? place.Position);
            if (distance >= least || IsSeen(place.Position)) continue;
            (best, least) = (place, distance);
            if (!isNear) break;
        }

        return best;
    }

    /// <summary>A place just beyond the screen, where the player runs to.</summary>
    public Transform? OnTheWay(Vector3 ahead) => VelmoreBase.RespawnController?.GetNear(-1, ahead, Close, int.MaxValue)?
        .Where(static place => !IsSeen(place.Position, Edge)).MinBy(place => Vector3.DistanceSquared(place.Position, ahead));

    public static bool IsSeen(Vector3 place, float margin = Margin) => ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is { } camera
        && place.From3DToUI(camera) is { X: var x, Y: var y } && x > -margin && x < 1 + margin && y > -margin && y < 1 + margin;

    private static List<Transform> MakeSpots(Transform place)
    {
        var spots = new List<Transform>();
        for (var i = 0; i < Spots; i++)
        {
            var way = i * MathF.Tau / Spots;
            var wanted = place.Position + (new Vector3(MathF.Sin(way), 0, MathF.Cos(way)) * Radius * (i % 2 == 0 ? 1 : 0.5f));
            var spot = new SceneObject("spot", place.Object).Transform;
            spot.Position = ExtensionsBase.Instance<INavigation>(StaticType.Navigation)?.GetPoint(wanted) ?? wanted;
            spots.Add(spot);
        }

        return spots;
    }
}
