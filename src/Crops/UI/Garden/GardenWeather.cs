using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The light of the season, and what sun, rain and rainbow make of it.</summary>
public class GardenWeather : VelmoreBase, ISubscriber
{
    public Image? meadow;

    /// <summary>Lies over the whole yard.</summary>
    public Image? light;

    public ParticleEffect? rain;
    public Image? rainbow;

    /// <summary>The colour of the meadow in each season, in turn.</summary>
    public List<Color> seasons = [];

    /// <summary>What is in the air in each season.</summary>
    public List<ParticleEffect> air = [];

    public Color sunLight;
    public Color rainLight;

    private DataTimeBonus[] _weather = [];

    private DataLorrish Lorrish => field ??= DataLorrish.Current;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.NextSeason) ShowSeason();
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        _weather = Array.ConvertAll(["timeBonuses.sun", "timeBonuses.rain", "timeBonuses.rainbow"], static id => GetData<DataTimeBonus>(ReferenceType.TimeBonuses, id)!);
        foreach (var bonus in _weather) Follow(bonus, ShowWeather);
        ShowSeason();
        ShowWeather();
    }

    private void ShowSeason()
    {
        var season = (int)(Lorrish.MarketCount % seasons.Count);
        meadow!.Tint(seasons[season], 1.5f);
        for (var i = 0; i < air.Count; i++)
        {
            if (i == season) air[i].Play();
            else air[i].Stop();
        }
    }

    private void ShowWeather()
    {
        var (sun, rains) = (Lorrish.IsBonusSunActive, _weather[1].Left.current > 0);
        light!.Tint(sun ? sunLight : rains ? rainLight : rainLight.WithAlpha(0), 0.6f);
        if (rains && !sun) rain!.Play();
        else rain!.Stop();
        rainbow!.Fade(_weather[2].Left.current > 0 ? 0.6f : 0, 1, Ease.Linear);
    }
}
