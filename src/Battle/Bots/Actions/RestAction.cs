/*
 * Keeps a bot idle until the action's age reaches the given time, then ends it.
 */
namespace Varnok;

public class RestAction(float time, AI owner) : AIActionBase(owner)
{
    public override AIAction ActionType => AIAction.Rest;

    public override void Process()
    {
        base.Process();
        if (Age >= time) End();
    }

    public override string ToString() => "{Action::Rest}";
}
