using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Walks along a way. It turns at once into a movement to each waypoint, with a rest at about every second one, and another
/// patrol behind them that goes on.
/// </summary>
public class PatrolAction(Way way, AI owner, int startIndex, bool reverse) : AIActionBase(owner)
{
    /// <summary>How near to a waypoint counts as there.</summary>
    private const float StopDistance = 0.25f;

    private const float RestSeconds = 5;

    public override AIAction ActionType => AIAction.Patrol;

    public override void Begin()
    {
        base.Begin();
        End();
        var points = way.Waypoints;
        for (var i = startIndex; reverse ? i > 0 : i < points.Length; i += reverse ? -1 : 1)
        {
            Then(AIAction.Movement, owner!.Ground(points[i].Position), StopDistance, owner);
            if (World.Current.Random.Range(0, 2) == 1) Then(AIAction.Rest, RestSeconds, owner);
        }

        if (way.Mode == PatrolMode.Cycle) Then(AIAction.Patrol, way, owner!, 0, reverse);
        else if (way.Mode == PatrolMode.PingPong) Then(AIAction.Patrol, way, owner!, reverse ? 0 : points.Length - 1, !reverse);
    }

    public override string ToString() => $"{{Action::Patrol; Way::{way}; Start Index::{startIndex}}}";

    private void Then(params object?[] parameters) => owner!.AddAction(AIStatus.Calmness, ActionsFactory.CreateAction(parameters));
}
