namespace Varnok;

/// <summary>How far the player has come with a quest.</summary>
public class DataQuest : Data<ReferenceQuest>
{
    /// <summary>The grade that the player is at. Like the other values it can be set without telling anybody.</summary>
    public long Level { get; set; }

    /// <summary>The watched value when it was last looked at.</summary>
    public double LastAmount { get; set; }

    public double Amount { get; set; }

    public QuestState State { get; set; }

    /// <summary>When the period began in which the quest last started afresh; 0 before the first.</summary>
    public double Period { get; set; }

    public ReferenceQuestGrade? CurrentGrade => Reference?.CurrentGrade;

    public ReferenceQuestGrade? NextGrade => Reference?.NextGrade;

    /// <summary>The player has left the grade behind, or its reward waits to be taken.</summary>
    public bool HasReached(ReferenceQuestGrade grade) =>
        State == QuestState.Collected || grade.level < Level || (grade.level == Level && State == QuestState.Completed);

    public void SetState(QuestState state)
    {
        if (state == State) return;
        State = state;
        ExtensionsBase.Reaction(StaticType.UI, Message.QuestStateChanged, this);
        Send();
    }

    public void SetAmount(double amount)
    {
        Amount = amount;
        Send();
    }

    public void IncrementAmount(double delta) => SetAmount(Amount + delta);

    public void SetLastAmount(double amount) => LastAmount = amount;

    public virtual void Init(IPayer payer) => Reference?.Init(payer);

    /// <summary>Takes the reward of the grade that is reached and goes on to the next one. A finished quest pays no more.</summary>
    public virtual bool Collect(IPayer payer)
    {
        if (State == QuestState.Collected || Reference is not { } quest) return true;
        quest.GetReward(payer);
        if (NextGrade != null)
        {
            Level++;
            SetState(QuestState.Started);
            quest.Check();
        }
        else
        {
            Amount = CurrentGrade?.amount ?? Amount;
            SetState(QuestState.Collected);
            quest.Renew();
        }

        return true;
    }

    /// <summary>Back to the first grade.</summary>
    public void Restart()
    {
        Level = 0;
        Amount = 0;
        SetState(QuestState.Started);
        Send();
    }
}
