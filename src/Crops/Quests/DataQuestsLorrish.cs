using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Three places for tasks, each with what was drawn for it: the amount and the reward.</summary>
public class DataQuestsLorrish : DataQuests
{
    private readonly Place[] _places = [new(), new(), new()];

    /// <summary>The tasks in the three places; empty where there is none.</summary>
    public string[] ActiveItems => [.. _places.Select(static place => place.Active)];

    protected override DataQuestLorrish NewRecord() => new();

    /// <summary>The task in a place, done or not.</summary>
    public DataQuestLorrish? At(int place) => _places[place].Active is { Length: > 0 } id && GetItem<DataQuestLorrish>(id) is { Reference: not null } quest ? quest : null;

    public bool IsBusy(int place) => At(place) is { State: not QuestState.Collected };

    /// <summary>The place of a task; -1 while it rests.</summary>
    public int SlotOf(string id) => Array.FindIndex(_places, place => place.Active == id);

    /// <summary>Draws a task that is in no place; if there is none, the last one comes again.</summary>
    public string GetInactiveQuest(int place, IPayer payer)
    {
        var resting = Items.FindAll(quest => quest.Reference != null && SlotOf(quest.ReferenceId) < 0);
        var drawn = resting.Count > 0 ? resting.GetRnd() : At(place);
        if (drawn is not DataQuestLorrish quest) return "";
        ActivateQuest(quest, place, payer);
        return quest.ReferenceId;
    }

    /// <summary>Begins a task with an amount and a reward of its own.</summary>
    public void ActivateQuest(DataQuestLorrish quest, int place, IPayer payer)
    {
        var row = (ReferenceQuestResourceRandomized)quest.Reference!;
        var amount = Amount(row);
        var rank = DataLorrish.RankLevel;
        _places[place] = new Place
        {
            Active = quest.ReferenceId,
            Gems = 2 + ExtensionMethods.GetRnd(5, false),
            Experience = 200 + (50 * ExtensionMethods.GetRnd((int)Math.Clamp(rank - 4, 0, 12), false)),
            Amount = amount,
            Target = amount + (row.resource.GetData<DataResource>()?.Value ?? 0),
        };
        Show(quest, _places[place]);
        Log.Info($"Activate {quest.ReferenceId} amount {amount}; target amount: {quest.TargetAmount}");
        quest.SetState(QuestState.Started);
        ExtensionsBase.Reaction(StaticType.UI, Message.QuestsNotification);
        quest.Init(payer);
        Send();
    }

    /// <summary>Tasks in no place rest: they would be reached at once and ring for nothing.</summary>
    public override void Initialization()
    {
        base.Initialization();
        for (var i = 0; i < _places.Length; i++)
        {
            if (At(i) is { } quest) Show(quest, _places[i]);
            else _places[i] = new Place();
        }

        foreach (var quest in All)
            if (SlotOf(quest.ReferenceId) < 0) quest.State = QuestState.Collected;
    }

    public override void Extract(JsonMap document)
    {
        base.Extract(document);
        for (var i = 0; i < _places.Length; i++)
        {
            _places[i] = new Place
            {
                Active = document.Extract<string>($"active{i + 1}") ?? "",
                Gems = document.Extract<long>($"gems{i + 1}"),
                Experience = document.Extract<long>($"exp{i + 1}"),
                Amount = document.Extract<double>($"amount{i + 1}"),
                Target = document.Extract<double>($"targetAmount{i + 1}"),
            };
        }
    }

    public override JsonMap Serialize()
    {
        var document = base.Serialize();
        for (var i = 0; i < _places.Length; i++)
        {
            var place = _places[i];
            document[$"active{i + 1}"] = place.Active;
            document[$"gems{i + 1}"] = place.Gems;
            document[$"exp{i + 1}"] = place.Experience;
            document[$"amount{i + 1}"] = place.Amount;
            document[$"targetAmount{i + 1}"] = place.Target;
        }

        return document;
    }

    /// <summary>Gold and seeds are asked for in proportion to what the player ever had.</summary>
    private static double Amount(ReferenceQuestResourceRandomized row)
    {
        if (row.Id is not ("quests.gold" or "quests.seeds")) return row.minValue + ExtensionMethods.GetRnd((int)(row.maxValue - row.minValue) + 1, false);
        var total = DataLorrish.Current.Resource($"resources.{row.Id["quests.".Length..]}.total").Value;
        return Math.Round((total / (ExtensionMethods.GetRndF(2.4f, false) + 0.8)) + 20, MidpointRounding.ToEven);
    }

    /// <summary>The shared row of a task shows what was drawn.</summary>
    private static void Show(DataQuestLorrish quest, Place place)
    {
        var grade = quest.Reference!.grades.items[0];
        grade.rewards!.items[0].amount = place.Gems;
        grade.rewards.items[1].amount = place.Experience;
        grade.amount = place.Target;
        quest.Amount = place.Amount;
        quest.TargetAmount = place.Target;
    }

    private sealed class Place
    {
        public string Active { get; init; } = "";
        public long Gems { get; init; }
        public long Experience { get; init; }
        public double Amount { get; init; }
        public double Target { get; init; }
    }
}
