using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Free people stand together on squares and crossings: a group comes to a place that nobody sees and where nobody is.</summary>
public class MeetingPlaces(Engine.World world)
{
    /// <summary>The team of the spawn points that mark them.</summary>
    private const int Team = -2;

    /// <summary>Enough to find one out of sight.</summary>
    private const int Tries = 20;

    /// <summary>Round the screen, as a group takes some room.</summary>
    private const float Margin = 0.2f;

    /// <summary>Without anybody around a place it is free.</summary>
    private const float Free = 7;

    private const float Radius = 6;
    private const int Spots = 7;

    private readonly Clamper _size = new(1, 2, 4);
    private readonly Dictionary<Transform, List<Transform>> _spots = [];
    private Transform? _place;
    private int _left;

    /// <summary>Where the next one comes to, and between which spots he strolls there.</summary>
    public (Vector3 Place, List<Transform> Spots)? Next()
    {
        if (_left-- <= 0) (_place, _left) = (Choose(), (int)_size.RandomValue() - 1);
        if (_place == null) return null;
        if (!_spots.TryGetValue(_place, out var spots)) _spots[_place] = spots = MakeSpots(_place);
        return (spots[world.Random.Range(0, spots.Count)].Position + (new Vector3(world.Random.Range(-1f, 1f), 0, world.Random.Range(-1f, 1f)) * 2), spots);
    }

    private static Transform? Choose()
    {
        for (var i = 0; i < Tries && VelmoreBase.RespawnController?.GetPoint(Team, Free) is { } place; i++)
            if (!IsSeen(place.Position)) return place;
        return null;
    }

    private static bool IsSeen(Vector3 place) => ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is { } camera
        && place.From3DToUI(camera) is { X: > -Margin and < 1 + Margin, Y: > -Margin and < 1 + Margin };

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
