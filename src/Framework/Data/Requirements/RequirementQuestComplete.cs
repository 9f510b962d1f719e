using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Met once a quest has gone beyond one of its grades.</summary>
public class RequirementQuestComplete : Requirement
{
    private const string NoQuest = "quests.empty";

    [ContentKey("row")]
    public string questId = "";

    /// <summary>The grade that must be passed.</summary>
    public long level;

    /// <summary>Localization key that is shown while the player has no such quest.</summary>
    [ContentKey("text")]
    public string label = "";

    private DataQuest? _dataQuest;

    public RequirementQuestComplete() { }

    public RequirementQuestComplete(JsonMap? dictionary) => Deserealize(dictionary);

    public override string RequirementType => "requirement.quest";

    public override bool IsNull => id.Length == 0 || questId.Length == 0 || questId == NoQuest;

    public DataQuest? DataQuest => questId.Length == 0 || questId == NoQuest
        ? null
        : _dataQuest ??= ExtensionsBase.GetData<DataQuest>(ReferenceType.Quests, questId);

    public override Data? Watched => DataQuest;

    /// <summary>The quest's name, with what the needed grade asks for and not the present one.</summary>
    public override string Description
    {
        get => DataQuest?.Reference is { } quest ? Grade is { } grade ? quest.NameOf(grade) : quest.Name : "";
        set => base.Description = value;
    }

    private ReferenceQuestGrade? Grade => DataQuest?.Reference?.grades.ItemsByLevel.GetValueOrDefault(level);

    public override string Text(IPayer payer) => DataQuest is { } quest && Grade is { amount: var amount }
        ? string.Create(CultureInfo.InvariantCulture, $"{quest.Amount}/{amount}")
        : label.Translate();

    public override bool Check(IPayer payer) => IsNull || DataQuest?.Level > level;

    public override double Percent(IPayer payer) => DataQuest is { } quest && Grade is { amount: var amount } ? quest.Amount / amount : 1;

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        _dataQuest = null;
    }
}
