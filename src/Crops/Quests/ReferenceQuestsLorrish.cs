/*
 * Turns rows of the quest table into quests that raise a resource.
 */
namespace Varnok.LORRISH;

/// <summary>The tasks from which the player's three are drawn.</summary>
public class ReferenceQuestsLorrish : ReferenceCollection
{
    public List<ReferenceQuestResourceRandomized> itemsResource = [];

    public ReferenceQuestsLorrish() => type = ReferenceType.Quests;

    public override List<IReference> Items => [.. itemsResource];

    /// <summary>
    /// Knows one kind of row, "quest.resource"; any other questType gives null instead of a quest.
    /// </summary>
    protected override IReference? NewRow(JsonMap dictionary) =>
        dictionary.Extract<string>("questType") == "quest.resource" ? new ReferenceQuestResourceRandomized() : null;
}
