using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Houses get see-through while they hide the player's people from the view above.</summary>
public class ClearRoofs : VelmoreBase
{
    /// <summary>People looked at in a frame; the others have their turn in the next ones.</summary>
    private const int Looks = 6;

    /// <summary>Seconds for which a house stays see-through after it has last hidden somebody.</summary>
    private const float Stay = 0.5f;

    private const float Chest = 1.2f;

    /// <summary>So much higher than its walls a house may be: towers and gables hide people, too.</summary>
    private const float Gable = 4;

    /// <summary>And so much wider.</summary>
    private const float Eaves = 0.9f;

    /// <summary>No roof is higher, seen along the view.</summary>
    private const float Reach = 24;

    private readonly SeeThrough _roofs = new();
    private readonly Dictionary<StageBody, double> _hiding = [];
    private readonly List<StageBody> _left = [];
    private readonly List<RayHit> _hits = [];
    private PlayerHaslow? _own;
    private int _turn;
    private int _walls;

    protected override void OnStart() => _walls = World.Layers.Mask("Default");

    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is { } camera && Own() is { } own)
        {
            var (back, side) = (-camera.Transform.Forward, Vector3.Transform(Vector3.UnitX, camera.Transform.Rotation) * Eaves);
            for (var i = Math.Min(Looks, own.Count); i > 0; i--)
            {
                _turn = (_turn + 1) % own.Count;
                Look(_turn == 0 ? own.Transform : own.Followers[_turn - 1].Transform, back, side);
            }
        }

        _left.Clear();
        foreach (var (body, since) in _hiding)
            if (World.Time.Now - since < Stay && body.Exists()) _roofs.Add(body);
            else _left.Add(body);
        foreach (var body in _left) _hiding.Remove(body);
        _roofs.Fade(World.Time.Delta);
    }

    protected override void OnDisable()
    {
        _hiding.Clear();
        _roofs.End();
    }

    private PlayerHaslow? Own()
    {
        if (GameManager?.CurrentTransform is not { } leader) return null;
        if (!_own.Exists() || _own!.Transform != leader) _own = leader.Object.GetComponent<PlayerHaslow>();
        return _own;
    }

    private void Look(Transform person, Vector3 back, Vector3 side)
    {
        Look(person.Position with { Y = Chest }, back);
        Look((person.Position with { Y = Chest - Gable }) + side, back);
        Look((person.Position with { Y = Chest - Gable }) - side, back);
    }

    private void Look(Vector3 from, Vector3 back)
    {
        World.Physics.RayAll(from, back, _hits, Reach, _walls, triggers: false);
        foreach (var hit in _hits)
            if (hit.Collider.IsWall() && hit.Collider.Seen() is { } body) _hiding[body] = World.Time.Now;
    }
}
