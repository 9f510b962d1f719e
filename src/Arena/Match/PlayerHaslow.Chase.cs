using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>How the player's crowd runs a smaller one down.</summary>
public partial class PlayerHaslow
{
    /// <summary>How much faster the player's people run while they close in on a smaller crowd.</summary>
    private const float Burst = 1.15f;

    /// <summary>From so far, beside the room that the two crowds take.</summary>
    private const float Near = 14;

    /// <summary>Room that a crowd takes, by the root of its size.</summary>
    private const float Room = 0.85f;

    /// <summary>Running towards it means at most so far beside it, as a cosine.</summary>
    private const float Towards = 0.5f;

    /// <summary>A rival's crowd that the player has broken into stumbles for so many seconds.</summary>
    private const float Shock = 1;
    private const float Shocked = 0.85f;

    /// <summary>Once it has lost a third of its people, a crowd of more than so many gets away for some seconds.</summary>
    private const int Few = 14;
    private const float Getaway = 7;

    /// <summary>Seconds without a catch that end a raid.</summary>
    private const float RaidEnds = 1.5f;

    private double _stoleAt = double.NegativeInfinity;
    private double _robbedAt = double.NegativeInfinity;
    private int _raid;
    private int _before;

    /// <summary>How many people the group has just won from others, one after another.</summary>
    public int Raid => World.Time.Now - _stoleAt < RaidEnds ? _raid : 0;

    protected override void OnFrame()
    {
        if (!Inited || IsDead || Speed is not { } speed || _bonuses.GetValueOrDefault("speed") is { Active: true }) return;
        var wanted = speed.min * Gait * Pace();
        if (speed.current != wanted) SetSpeed(wanted);
    }

    private float Pace() =>
        IsMine ? (IsChasing() ? Burst : 1) : _isTired ? Tired : IsGreedy ? Burst : World.Time.Now - _robbedAt < Shock ? Shocked : 1;

    private bool IsChasing()
    {
        if (Manager is not { IsRunning: true } manager || (Controller as PController)?.Movement is not { } movement || movement == Vector3.Zero) return false;
        var (place, way) = (Transform.Position, Vector3.Normalize(movement));
        foreach (var prey in manager.Groups)
        {
            if (prey.IsMine || prey.IsDead || prey.Shield || prey.Count >= Count) continue;
            var side = (prey.Transform.Position - place) with { Y = 0 };
            var distance = side.Length();
            if (distance < Near + (Room * (MathF.Sqrt(prey.Count) + MathF.Sqrt(Count))) && Vector3.Dot(side, way) > Towards * distance) return true;
        }

        return false;
    }

    /// <summary>The player takes somebody out of this crowd, or somebody takes one of his people.</summary>
    private void Stumble()
    {
        if (World.Time.Now - _robbedAt > Getaway) _before = Count;
        _robbedAt = World.Time.Now;
        if (Count > Few && Count <= _before * 2 / 3) StartShield(Getaway);
    }

    private void CountRaid()
    {
        _raid = Raid + 1;
        _stoleAt = World.Time.Now;
        IncrementStat("steal", 1);
    }
}
