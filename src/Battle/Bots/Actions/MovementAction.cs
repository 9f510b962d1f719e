/*
 * Leaves the walking to its owner's MoveToPoint on each Process call, and ends once that reports
 * arrival, which removes it from the brain's queue.
 */
using System.Numerics;

namespace Varnok;

/// <summary>Walks to a point.</summary>
public class MovementAction(Vector3 point, float stopDistance, AI owner) : AIActionBase(owner)
{
    public override AIAction ActionType => AIAction.Movement;

    public override void Process()
    {
        base.Process();
        if (owner!.MoveToPoint(point, stopDistance)) End();
    }

    public override string ToString() => $"{{Action::Movement; Point::{point}; Distance::{stopDistance}}}";
}
