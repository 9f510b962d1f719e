using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>The quests, a list for each kind.</summary>
public class ReferenceQuests : ReferenceCollection
{
    public List<ReferenceQuestAds> itemsAds = [];
    public List<ReferenceQuestMerge> itemsMerge = [];
    public List<ReferenceQuestRating> itemsRating = [];
    public List<ReferenceQuestUnit> itemsUnit = [];
    public List<ReferenceQuestLong> itemsLong = [];
    public List<ReferenceQuestRank> itemsRank = [];

    /// <summary>These come from content only.</summary>
    public List<ReferenceQuestResourceRandomized> itemsResource = [];

    public ReferenceQuests() => type = ReferenceType.Quests;

    public override List<IReference> Items =>
        [.. itemsAds, .. itemsMerge, .. itemsRating, .. itemsUnit, .. itemsLong, .. itemsRank, .. itemsResource];

    /// <summary>The map of a quest for the next but two unit after the last one asked for.</summary>
    public override JsonMap? NewItem()
    {
        if (Items is not [.., var last]) return null;
        var number = ((3 * itemsUnit.Count) + 4).ToString("00", CultureInfo.InvariantCulture);
        var dictionary = last.Serialize();
        dictionary["id"] = "quests.unit0" + number;
        dictionary["name"] = $"quests.unit0{number}.name";
        dictionary["questType"] = "quest.unit";
        dictionary["unitId"] = "units.ship0" + number;
        return dictionary;
    }

    /// <summary>Sorts the rows into the lists of their kinds.</summary>
    public override void Save(List<IReference> list)
    {
        itemsAds = [.. list.OfType<ReferenceQuestAds>()];
        itemsMerge = [.. list.OfType<ReferenceQuestMerge>()];
        itemsRating = [.. list.OfType<ReferenceQuestRating>()];
        itemsUnit = [.. list.OfType<ReferenceQuestUnit>()];
        itemsLong = [.. list.OfType<ReferenceQuestLong>()];
        itemsRank = [.. list.OfType<ReferenceQuestRank>()];
        ForgetCaches();
    }

    protected override IReference? NewRow(JsonMap dictionary)
    {
        Log.Info($"Create quest: {dictionary.Extract<string>("id")}");
        return dictionary.Extract<string>("questType") switch
        {
            "quest.unit" => new ReferenceQuestUnit(),
            "quest.ads" => new ReferenceQuestAds(),
            "quest.merge" => new ReferenceQuestMerge(),
            "quest.rating" => new ReferenceQuestRating(),
            "quest.long" => new ReferenceQuestLong(),
            "quest.rank" => new ReferenceQuestRank(),
            _ => null,
        };
    }
}
