using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A goal in grades. Each kind watches a record of the player's and says how far the quest has come; reaching a grade's
/// amount completes it, and the player collects the reward.
/// </summary>
public abstract class ReferenceQuest : Reference, IFilled
{
    private const string Category = "quests";

    /// <summary>The list that shows the quest.</summary>
    public QuestSection section = QuestSection.Achievements;

    /// <summary>The period after which the quest starts afresh; without a time resource there is none.</summary>
    public RequirementTimeResource requirement = new();

    public ReferenceQuestGrades grades = new();

    /// <summary>A lower amount is a better one, as with a place.</summary>
    public bool lowerBetter;

    /// <summary>A completed grade pays nothing and goes straight on to the next.</summary>
    [Saved("nextGradeOnComplete")]
    public bool nextGradeOnComlete;

    /// <summary>Starts with the player's quests; others are started by the game.</summary>
    public bool checkOnInit = true;

    private IPayer? _payer;

    protected ReferenceQuest() => type = ReferenceType.Quests;

    /// <summary>The kind's name in maps and the root of its text keys.</summary>
    public abstract string QuestType { get; }

    public override DataQuest? Data => base.Data as DataQuest;

    public ReferenceQuestGrade? CurrentGrade => GetGrade(0);

    public ReferenceQuestGrade? NextGrade => GetGrade(1);

    /// <summary>The translated name with what the current grade asks for.</summary>
    public override string Name
    {
        get => CurrentGrade is { } grade ? NameOf(grade) : name;
        set => name = value;
    }

    /// <summary>The translated name with what a grade asks for.</summary>
    public string NameOf(ReferenceQuestGrade grade) => FormatName(name.Translate(), grade);

    /// <summary>Starts to follow the watched record.</summary>
    public virtual void Init(IPayer payer)
    {
        _payer = payer;
        Renew();
        Watch();
        Check();
    }

    /// <summary>Looks how far the quest has come, and completes the grade that is reached.</summary>
    public virtual void Check()
    {
        if (Data is not { } data) return;
        if (data.State == QuestState.Collected) Renew();
        Measure(data);
        if (data.State == QuestState.Started && CurrentGrade is { } grade && IsReached(data, grade)) Complete();
    }

    public virtual void Complete()
    {
        if (Data is not { } data) return;
        Log.Info("COMPLETE!!");
        data.SetState(QuestState.Completed);
        if (nextGradeOnComlete)
        {
            data.SetState(QuestState.Started);
            data.Level++;
        }

        data.Send();
    }

    /// <summary>Pays the current grade if it is reached, or was: what has been lost again since counts as reached.</summary>
    public virtual void GetReward(IPayer payer)
    {
        if (Data is { } data && CurrentGrade is { } grade && (data.State == QuestState.Completed || IsReached(data, grade))) PayGrade(grade, payer);
    }

    /// <summary>
    /// Starts a quest with a period afresh when that has passed. This is looked at while the player sees the quests, so
    /// nothing that is nearly done is lost in play; a finished quest comes back as soon as it can. A reward that waits keeps
    /// waiting, and the new period begins when it is taken. Quests with the same time resource share their periods.
    /// </summary>
    public void Renew()
    {
        if (_payer == null || Data is not { State: not QuestState.Completed } data) return;
        if (requirement.DataResource is not { } start) return;
        if (requirement.Check(_payer)) requirement.Update(_payer);
        else if (data.Period == 0 || data.Period > start.Value) data.Period = start.Value;
        if (data.Period == start.Value) return;
        data.Period = start.Value;
        data.Restart();
    }

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["questType"] = QuestType;
        return dictionary;
    }

    /// <summary>Names what follows from the quest's own id and kind.</summary>
    public void OnFilled()
    {
        var common = QuestType + ".description";
        foreach (var grade in grades.items)
        {
            grade.id = $"{id}.grades.{grade.level}";
            if (grade.name.Length == 0) grade.name = common;
            if (grade.icon.Length == 0) grade.icon = icon;
            if (grade.reward != null) Complete(grade.reward, grade.id + ".reward");
            foreach (var reward in grade.rewards?.items ?? []) Complete(reward, grade.id + ".reward");
        }

        if (name.Length == 0) name = common;
    }

    /// <summary>Subscribes <see cref="Check"/> to the watched record.</summary>
    protected abstract void Watch();

    /// <summary>Brings the amount up to date.</summary>
    protected virtual void Measure(DataQuest data) { }

    protected virtual bool IsReached(DataQuest data, ReferenceQuestGrade grade) => grade.amount <= data.Amount;

    protected virtual void PayGrade(ReferenceQuestGrade grade, IPayer payer) => grade.reward?.Pay(payer);

    protected virtual string FormatName(string text, ReferenceQuestGrade grade) => text.Format(grade.amount);

    /// <summary>Follows a record, once however often the quest is started.</summary>
    protected void Watch(Data? record)
    {
        if (record == null) return;
        record.OnChangedItem -= Check;
        record.OnChangedItem += Check;
    }

    private static void Complete(ReferencePrice reward, string id)
    {
        reward.id = id;
        if (reward.category.Length == 0) reward.category = Category;
    }

    private ReferenceQuestGrade? GetGrade(long offset) =>
        Data is { } data ? grades.ItemsByLevel.GetValueOrDefault(data.Level + offset) : null;
}
