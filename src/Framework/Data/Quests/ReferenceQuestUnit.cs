using Varnok.Engine;

namespace Varnok;

/// <summary>Have so many units of a kind, counted from the start of the game.</summary>
public class ReferenceQuestUnit : ReferenceQuest
{
    [ContentKey("row")]
    public string unitId = "";

    private DataUnitMerge? _unit;

    public override string QuestType => "quest.unit";

    private DataUnitMerge? Unit => _unit ??= ExtensionsBase.GetData<DataUnitMerge>(ReferenceType.Units, unitId);

    protected override void Watch() => Watch(Unit);

    protected override void Measure(DataQuest data)
    {
        if (Unit is { } unit && unit.OwnNumber != data.Amount) data.SetAmount(unit.OwnNumber);
    }

    protected override string FormatName(string text, ReferenceQuestGrade grade) =>
        text.Format(grade.amount, Unit?.Level ?? 0);
}
