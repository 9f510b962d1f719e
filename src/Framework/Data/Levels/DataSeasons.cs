using Varnok.Engine;

namespace Varnok;

/// <summary>The player's seasons, of which one is current.</summary>
public class DataSeasons() : DataCollection<DataSeason>(ReferenceType.Seasons)
{
    public DataSeason? Current
    {
        get => All.FirstOrDefault(season => season.Current);
        set
        {
            foreach (var season in All.ToArray()) season.SetCurrent(season == value);
        }
    }

    public DataSeason? Random => GetRandom([]);

    /// <summary>A random season that is not excluded; nothing when all are.</summary>
    public DataSeason? GetRandom(List<DataSeason> excluded) => All.Except(excluded).ToList().RandomElement();

    /// <summary>The season of a gallery.</summary>
    public DataSeason? GetById(int galleryId)
    {
        Log.Info($"In Items with length {Items.Count} get elem by id = {galleryId}");
        return All.FirstOrDefault(season => season.Reference?.galleryId == galleryId);
    }

    /// <summary>Makes the season of a gallery the current one if the player has bought it.</summary>
    public void TrySetCurrent(int galleryId)
    {
        if (GetById(galleryId) is { Bought: true } season) Current = season;
    }
}
