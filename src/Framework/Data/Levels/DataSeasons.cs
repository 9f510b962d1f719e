using Varnok.Engine;

namespace Varnok;

/// <summary>The player's seasons, of which one is current.</summary>
public class DataSeasons : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Seasons;

    public DataSeason? Current
    {
        get => Seasons.FirstOrDefault(season => season.Current);
        set
        {
            foreach (var season in Seasons.ToArray()) season.SetCurrent(season == value);
        }
    }

    public DataSeason? Random => GetRandom([]);

    private IEnumerable<DataSeason> Seasons => Items.OfType<DataSeason>();

    /// <summary>A random season that is not excluded; nothing when all are.</summary>
    public DataSeason? GetRandom(List<DataSeason> excluded) => Seasons.Except(excluded).ToList().RandomElement();

    /// <summary>The season of a gallery.</summary>
    public DataSeason? GetById(int galleryId)
    {
        Log.Info($"In Items with length {Items.Count} get elem by id = {galleryId}");
        return Seasons.FirstOrDefault(season => season.Reference?.galleryId == galleryId);
    }

    /// <summary>Makes the season of a gallery the current one if the player has bought it.</summary>
    public void TrySetCurrent(int galleryId)
    {
        if (GetById(galleryId) is { Bought: true } season) Current = season;
    }

    public override Data? Create(JsonMap dictionary) => new DataSeason(dictionary);

    public override Data? Create(IReference row) => row is ReferenceSeason season ? new DataSeason(NextId(), season) : null;
}
