namespace Varnok;

/// <summary>Waits, then looks for something to do until it finds it.</summary>
public class SearchAction(float time, AI owner, bool enemy) : AIActionBase(owner)
{
    public override AIAction ActionType => AIAction.Search;

    public override void Process()
    {
        base.Process();
        if (Age >= time && owner!.Search(enemy)) End();
    }

    public override string ToString() => "{Action::Search}";
}
