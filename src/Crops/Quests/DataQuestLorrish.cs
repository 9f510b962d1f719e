namespace Varnok.LORRISH;

/// <summary>A task of the player's.</summary>
public class DataQuestLorrish : DataQuest
{
    /// <summary>How often it was done.</summary>
    public long Completed { get; private set; }

    /// <summary>What the watched resource has to reach.</summary>
    public double TargetAmount { get; set; }

    public override ReferenceQuestResource? Reference => base.Reference as ReferenceQuestResource;

    public override bool Collect(IPayer payer)
    {
        if (State != QuestState.Completed) return false;
        Completed++;
        return base.Collect(payer);
    }
}
