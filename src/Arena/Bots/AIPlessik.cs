using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The brain of everybody in the arena whom no player steers. Free people stroll; followers keep their places, and flow after
/// their leader round corners; bot leaders gather people and, once they are strong, rob others.
/// </summary>
public class AIPlessik : AI
{
    private const float NeutralDistance = 7;
    private const float EnemyRing = 30;

    /// <summary>A follower this near to his place stands.</summary>
    private const float There = 0.8f;

    /// <summary>From so far behind he passes through everything, as nobody sees him any more.</summary>
    private const float Lost = 24;

    /// <summary>Who has fallen behind runs this much faster than the group.</summary>
    private const float CatchUp = 1.3f;

    /// <summary>Whether a wall is in the way is asked in turns, each time by one of so many.</summary>
    private const int Turns = 3;

    private static readonly List<Collider> Found = [];

    private readonly int _enemiesMask;
    private readonly int _neutralMask;
    private readonly int _wallsMask;
    private PlayerHaslow? _playerHaslowTarget;
    private Recruiter? _group;
    private long _crumb = -1;
    private int _turn;
    private bool _isBlocked;

    public AIPlessik(SceneObject unit) : base(unit)
    {
        var layers = unit.World.Layers;
        (_enemiesMask, _neutralMask, _wallsMask) = (layers.Mask("ActionSphere"), layers.Mask("Neutral"), layers.Mask("Default"));
    }

    /// <summary>How often a leader who is far from hunting runs anywhere, 0 to 1.</summary>
    public float Roaming { get; init; } = 0.5f;

    /// <summary>Follows a leader from now on.</summary>
    public void Join(Recruiter recruiter)
    {
        StopWatching();
        (_group, _crumb, _isBlocked) = (recruiter, -1, false);
        _turn = recruiter.Player?.Count ?? 0;
    }

    public override bool Search(bool enemy)
    {
        if (Neutral) return Stroll();
        if (!enemy && AgressionCount >= 201 && Unit.World.Random.Value < Roaming) return Roam();
        var target = enemy ? GetEnemy() : null;
        var isRival = target != null;
        target ??= GetNeutral();
        // After rivals come free people, and the other way round.
        findEnemy = !isRival;
        if (target == null) return Roam();
        AddAction(AIStatus.Calmness, ActionsFactory.CreateFollow(target, this, 13));
        return true;
    }

    public override bool Follow(Vector3 point)
    {
        if (Main || Neutral || !_group.Exists()) return base.Follow(point);
        var position = Transform.Position;
        var way = point - position;
        way.Y = 0;
        var distance = way.Length();
        var isNear = distance < Lost;
        if (Collider.Exists() && Collider.Enabled != isNear) Collider.Enabled = isNear;
        if (distance < There)
        {
            PController?.SetAxis(0, 0);
            return false;
        }

        if (++_turn % Turns == 0) _isBlocked = isNear && IsBlocked(position, point);
        if (_isBlocked && Crumb(position) is { } step)
        {
            way = step - position;
            way.Y = 0;
        }

        var pace = Math.Clamp(distance / 3, 0.4f, CatchUp);
        if (way != Vector3.Zero) way = Vector3.Normalize(way) * pace;
        PController?.SetAxis(way.X, way.Z);
        return false;
    }

    public override void OnDestroy()
    {
        StopWatching();
        base.OnDestroy();
    }

    private bool IsBlocked(Vector3 from, Vector3 to)
    {
        var height = Vector3.UnitY;
        return Unit.World.Physics.Line(from + height, to + height, _wallsMask, triggers: false);
    }

    /// <summary>The next point of the leader's way, from the one that is nearest.</summary>
    private Vector3? Crumb(Vector3 position)
    {
        var trail = _group!.Trail;
        if (!trail.TryGet(_crumb, out var point)) _crumb = trail.Find(position, Lost);
        while (trail.TryGet(_crumb, out point))
        {
            if (Vector3.DistanceSquared(point with { Y = 0 }, position with { Y = 0 }) > 9) return point;
            _crumb++;
        }

        return null;
    }

    private bool Stroll()
    {
        if (Spawns.RandomElement() is not { } point) return false;
        AddAction(AIStatus.Calmness, ActionsFactory.CreateFollow(point, this, 5));
        return true;
    }

    private bool Roam()
    {
        if (VelmoreBase.RespawnController?.GetPoint(-1, 2) is not { } point) return false;
        AddAction(AIStatus.Calmness, ActionsFactory.CreateFollow(point, this, 10));
        return true;
    }

    private PController? GetNeutral()
    {
        AttackDistance = NeutralDistance;
        for (var ring = 1; ring < 20; ring++)
        {
            Unit.World.Physics.Overlap(Transform.Position, SearchDistance * ring, Found, _neutralMask);
            if (Found.Count > 0) return Found[Unit.World.Random.Range(0, Found.Count)].Object.GetComponentInParent<PController>();
        }

        return null;
    }

    /// <summary>The leader of a smaller group, which is watched from then on: it may grow.</summary>
    private PController? GetEnemy()
    {
        for (var ring = 1; ring < 10; ring++)
        {
            Unit.World.Physics.Overlap(Transform.Position, EnemyRing * ring, Found, _enemiesMask);
            // The first of them would always be the player.
            var first = Unit.World.Random.Range(0, Math.Max(1, Found.Count));
            for (var i = 0; i < Found.Count; i++)
            {
                if (Found[(first + i) % Found.Count].Object.GetComponentInParent<ColliderInfoHaslow>() is not { Player: { IsDead: false } rival } info || rival == Player) continue;
                if (rival.Count >= Player?.Count) continue;
                StopWatching();
                _playerHaslowTarget = rival;
                rival.OnChange += OnChangePlayer;
                AttackDistance = 0;
                return info.PController;
            }
        }

        return null;
    }

    /// <summary>The rival has grown too strong, or is out of the match.</summary>
    private void OnChangePlayer()
    {
        if (_playerHaslowTarget is not { } rival || (!rival.IsDead && rival.Count < Player?.Count)) return;
        StopWatching();
        ClearActions();
        AddAction(AIStatus.Calmness, ActionsFactory.CreateSearch(false, 0.01f, this));
    }

    private void StopWatching()
    {
        _playerHaslowTarget?.OnChange -= OnChangePlayer;
        _playerHaslowTarget = null;
    }
}
