using Varnok.Engine;

namespace Varnok;

/// <summary>Goes after something, for a while or, with a negative time, until it is reached.</summary>
public class FollowAction(Transform? target, AI owner, float time) : AIActionBase(owner)
{
    public override AIAction ActionType => AIAction.Follow;

    public override void Process()
    {
        base.Process();
        if (!target?.Object.Exists() ?? true) End();
        else if (owner!.Follow(target!.Position) || (time >= 0 && Age >= time)) End();
    }

    public override string ToString() => $"{{Action::Follow; Target::{target?.Object.Name ?? "null"}}}";
}
