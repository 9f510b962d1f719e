namespace Varnok;

/// <summary>Rewards by leaderboard place.</summary>
public class ReferenceRewardsPlace() : ReferenceTable<ReferenceRewardPlace>(ReferenceType.Rewards)
{
    private Dictionary<long, ReferenceRewardPlace>? _itemsByPlace;

    /// <summary>The row of exactly this place, else the first whose range holds it.</summary>
    public ReferenceRewardPlace? GetByPlace(long place)
    {
        if (_itemsByPlace == null)
        {
            _itemsByPlace = [];
            foreach (var row in items) _itemsByPlace[row.place] = row;
        }

        return _itemsByPlace.GetValueOrDefault(place) ?? items.Find(row => row.place <= place && place <= row.maxPlace);
    }
}
