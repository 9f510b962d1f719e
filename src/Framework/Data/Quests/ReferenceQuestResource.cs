namespace Varnok;

/// <summary>Have so much of a resource; each grade pays a list of rewards.</summary>
public class ReferenceQuestResource : ReferenceQuest
{
    public ReferenceGetter resource = new();

    public override string QuestType => "quest.resource";

    private DataResource? Resource => resource.GetData<DataResource>();

    protected override void Watch() => Watch(Resource);

    protected override bool IsReached(DataQuest data, ReferenceQuestGrade grade) => grade.amount <= Resource?.Value;

    protected override void PayGrade(ReferenceQuestGrade grade, IPayer payer)
    {
        foreach (var reward in grade.rewards?.items ?? []) reward.Pay(payer);
    }
}
