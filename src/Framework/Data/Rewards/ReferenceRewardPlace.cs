namespace Varnok;

/// <summary>The reward of a leaderboard place, or of all from one to another.</summary>
public class ReferenceRewardPlace : ReferenceRewardAds
{
    public long place;
    public long maxPlace;

    public ReferenceRewardPlace() { }

    public ReferenceRewardPlace(JsonMap? dictionary) => Deserealize(dictionary);

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["place"] = place;
        dictionary["maxPlace"] = maxPlace;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        place = dictionary.Extract<long>("place");
        maxPlace = dictionary.Extract<long>("maxPlace");
    }
}
