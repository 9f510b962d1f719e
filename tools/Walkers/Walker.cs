using Varnok.Engine;
using Varnok.QUORLAND;

namespace Varnok.Walkers;

/// <summary>How wrong somebody judges, in seconds, in what share of his looks he is elsewhere, and how late he is.</summary>
public sealed record Habits(float Margin, float Lapses, int LateFrames);

/// <summary>
/// Leads the ducklings by looking: holds while nobody will be on the next zebra. The hand is late, sees no further than
/// the picture, judges by a margin, and at times does not look at all.
/// </summary>
public sealed class Walker(HeadlessHost host, Habits habits, int seed)
{
    private const float Sight = 15.5f;

    /// <summary>Seconds from the kerb until one is over the first lane.</summary>
    private const float Crossing = 0.65f;

    private readonly Random _random = new(seed);
    private readonly Queue<bool> _decisions = new();
    private float _error;
    private bool _isAway;

    /// <summary>Plays the run to its end; false if it takes longer than a patient player stays.</summary>
    public bool Play(int mostSeconds = 300)
    {
        var game = host.World.Find<GameControllerTanvel>()!;
        for (var frame = 0; frame < 60 * mostSeconds && VelmoreBase.UI!.CurrentPage == Page.GameMode; frame++)
        {
            // No two looks judge alike.
            if (frame % 30 == 0) (_error, _isAway) = ((float)((_random.NextDouble() * 2) - 1) * habits.Margin, _random.NextDouble() < habits.Lapses);
            _decisions.Enqueue(_isAway || IsFree(game.CurrentUnits));
            if (_decisions.Count > habits.LateFrames && _decisions.Dequeue()) host.Hand.Hold(Key.Space);
            else host.Hand.Release(Key.Space);
        }

        host.Hand.Release(Key.Space);
        return VelmoreBase.UI!.CurrentPage != Page.GameMode;
    }

    private bool IsFree(IReadOnlyList<UnitTanvel> chain)
    {
        var stage = chain[^1].CurrentStage;
        var front = chain.First(unit => unit.CurrentStage == stage).Transform.Position.Z;
        foreach (var signal in host.World.FindAll<DROMLET.SignalLogic>())
            if (signal.Transform.Position.Z - front is > -6 and < 10 && signal.Object.Find("prop_Light") is { ActiveInHierarchy: true }) return false;
        foreach (var unit in host.World.FindAll<UnitTanvel>())
        {
            // Who waits for the chain or belongs to it looks along the way.
            var way = unit.Transform.Forward.X;
            var ahead = unit.Transform.Position.Z - front;
            if (unit.IsMe || MathF.Abs(way) < 0.9f || !unit.CanMove || ahead is < -1 or > 9 || MathF.Abs(unit.Transform.Position.X) > Sight) continue;
            var length = unit.Object.GetComponentInChildren<BoxCollider>()!.Size.Z / 2;
            var distance = -unit.Transform.Position.X * way;
            var later = ahead > 4.5f ? 0.3f : 0;
            var arrives = (distance - length - 1) / unit.speed.current;
            var leaves = (distance + length + 1) / unit.speed.current;
            if (leaves > 0 && arrives < Crossing + later + (habits.LateFrames / 60f) + 0.2f + _error) return false;
        }

        return true;
    }
}
