using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Free people stand together on squares and crossings: a group comes to a place that nobody sees and where nobody is.</summary>
public class MeetingPlaces(Engine.World world)
{
    /// <summary>The team of the spawn points that mark them.</summary>
    private const int Team = -2;

    private const int Tries = 8;

    /// <summary>From the player's leader: farther than the screen reaches.</summary>
    private const float OutOfSight = 30;

    /// <summary>Without anybody around a place it is free.</summary>
    private const float Free = 7;

    /// <summary>One of so many groups.</summary>
    private const int ForPlayer = 5;

    private const float Radius = 6;
    private const int Spots = 7;

    private readonly Clamper _size = new(8, 8, 15);
    private readonly Dictionary<Transform, List<Transform>> _spots = [];
    private Transform? _place;
    private int _left;
    private int _groups;

    /// <summary>Where the next one comes to, and between which spots he strolls there.</summary>
    public (Vector3 Place, List<Transform> Spots)? Next(Vector3? player)
    {
        if (_left-- <= 0) (_place, _left) = (Choose(player), (int)_size.RandomValue());
        if (_place == null) return null;
        if (!_spots.TryGetValue(_place, out var spots)) _spots[_place] = spots = MakeSpots(_place);
        return (spots[world.Random.Range(0, spots.Count)].Position + (new Vector3(world.Random.Range(-1f, 1f), 0, world.Random.Range(-1f, 1f)) * 2), spots);
    }

    /// <summary>Now and then a group comes to the player's part of the town, so that his streets are not empty.</summary>
    private Transform? Choose(Vector3? player)
    {
        var (best, least) = ((Transform?)null, float.MaxValue);
        var isNear = _groups++ % ForPlayer == 0;
        for (var i = 0; i < Tries && VelmoreBase.RespawnController?.GetPoint(Team, Free) is { } place; i++)
        {
            var distance = player is { } seen ? Vector3.Distance(place.Position, seen) : OutOfSight;
            if (distance < OutOfSight || distance >= least) continue;
            (best, least) = (place, distance);
            if (!isNear) break;
        }

        return best;
    }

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
