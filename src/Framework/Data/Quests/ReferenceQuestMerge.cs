namespace Varnok;

/// <summary>Merge so often.</summary>
public class ReferenceQuestMerge : ReferenceQuest
{
    public override string QuestType => "quest.merge";

    protected override void Watch()
    {
        if (ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units) is not { } units) return;
        units.OnMerge -= Count;
        units.OnMerge += Count;
    }

    private void Count()
    {
        if (Data is { State: QuestState.Collected }) Renew();
        Data?.IncrementAmount(1);
        Check();
    }
}
