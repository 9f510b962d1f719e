using Varnok.Engine;

namespace Varnok;

/// <summary>The quest that is nearest to its end. Once it is done, a tap takes the reward.</summary>
public sealed class NextQuest : GoalPlate
{
    /// <summary>Comes up while a reward waits.</summary>
    public SceneObject? done;

    public int soundClaim = 7;

    private DataQuests? _quests;
    private DataQuest? _quest;

    protected override void OnStart()
    {
        _quests = GetDatas<DataQuests>(ReferenceType.Quests);
        Follow(_quests, Look);
        base.OnStart();
    }

    protected override bool Describe()
    {
        _quest = _quests?.Items.OfType<DataQuest>().Where(static quest => quest.State != QuestState.Collected && quest.CurrentGrade != null).MaxBy(Nearness);
        if (_quest?.CurrentGrade is not { } grade) return false;
        var isDone = _quest.State == QuestState.Completed;
        done?.SetActive(isDone);
        picture.Show(grade.Icon);
        var amount = Math.Min(_quest.Amount, grade.amount);
        Describe(_quest.Reference!.Name, isDone ? "c_claim".Translate() : $"{DeviceText.Real(amount)}/{DeviceText.Real(grade.amount)}", isDone ? 1 : amount / grade.amount);
        return true;
    }

    protected override void OnTap()
    {
        if (_quest is not { State: QuestState.Completed } quest || Payer is not { } payer)
        {
            Pages.Open(Page.Quests);
            return;
        }

        GiftFlight.Hold();
        quest.Collect(payer);
        Sounds?.Play(soundClaim);
        GiftFlight.Deliver(picture?.Transform);
    }

    /// <summary>What is done stands before all else. Places in the league rise and fall, and nobody is sent to watch videos.</summary>
    private static double Nearness(DataQuest quest) =>
        quest.State == QuestState.Completed ? 2
        : quest.Reference is not { lowerBetter: false } row || row is ReferenceQuestAds ? -1
        : quest.Amount / quest.CurrentGrade!.amount;
}
