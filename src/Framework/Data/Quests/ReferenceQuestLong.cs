using Varnok.Engine;

namespace Varnok;

/// <summary>Let one of the player's whole numbers reach a value.</summary>
public class ReferenceQuestLong : ReferenceQuest
{
    [ContentKey("row")]
    public string longId = "";

    private DataLong? _number;

    public override string QuestType => "quest.long";

    private DataLong? Number => _number ??= ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, longId);

    protected override void Watch() => Watch(Number);

    protected override void Measure(DataQuest data)
    {
        if (Number is { } number && number.Value != data.Amount) data.SetAmount(number.Value);
    }
}
