using Varnok.Engine;

namespace Varnok;

/// <summary>Goes after a unit, for a while or, with a negative time, until it is reached.</summary>
public class FollowPController(PController? target, AI owner, float time) : AIActionBase(owner)
{
    public override AIAction ActionType => AIAction.Follow;

    public override void Process()
    {
        base.Process();
        if (!target.Exists() || owner!.Follow(target.position) || (time >= 0 && Age >= time)) End();
    }

    public override string ToString() => $"{{Action::Follow; Target::{target?.Name ?? "NULL"}}}";
}
