namespace Varnok;

/// <summary>Reach a rank.</summary>
public class ReferenceQuestRank : ReferenceQuest
{
    private const string ExperienceId = "resources.experience";

    private DataResource? _experience;

    public override string QuestType => "quest.rank";

    private DataResource? Experience => _experience ??= ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, ExperienceId);

    protected override void Watch() => Watch(Experience);

    /// <summary>Asks for the rank of the present experience: the service may hear of the change only after the quest.</summary>
    protected override void Measure(DataQuest data)
    {
        if (Experience is { } experience && VelmoreBase.RankSystem?.GetRank(experience.Value) is { } rank && rank.Level != data.Amount)
            data.SetAmount(rank.Level);
    }
}
