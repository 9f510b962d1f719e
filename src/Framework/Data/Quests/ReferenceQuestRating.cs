using Varnok.Engine;

namespace Varnok;

/// <summary>Reach a place of a leaderboard.</summary>
public class ReferenceQuestRating : ReferenceQuest
{
    private const double NoPlace = 9999;

    [ContentKey("row")]
    public string topId = "tops.earnings";

    private DataTop? _top;

    public ReferenceQuestRating() => lowerBetter = true;

    public override string QuestType => "quest.rating";

    private DataTop? Top => _top ??= ExtensionsBase.GetData<DataTop>(ReferenceType.Tops, topId);

    protected override void Watch() => Watch(Top);

    protected override void Measure(DataQuest data)
    {
        var place = Top is { Entered: true, Place: >= 0 } top ? top.Place + 1 : NoPlace;
        if (data.LastAmount == 0 || place < data.LastAmount) data.SetLastAmount(place);
        if (place != data.Amount) data.SetAmount(place);
    }

    /// <summary>The best place counts, which the player may have lost again.</summary>
    protected override bool IsReached(DataQuest data, ReferenceQuestGrade grade) => grade.amount >= Math.Min(data.Amount, data.LastAmount);
}
