using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Lets it get night and morning on the way through the levels.</summary>
public class Sky : Component
{
    /// <summary>From the first level to the last, evenly spread.</summary>
    public List<SkyMood> moods = [];

    public Camera? view;
    public Fog? fog;
    public DirectionalLight? sun;

    /// <summary>Drives across the picture in a storm.</summary>
    public SceneObject? storm;

    public void Show(int level, int count)
    {
        if (count > 0) Show(level * moods.Count / count, isStormy: false);
    }

    public void ShowStorm(int mood) => Show(mood, isStormy: true);

    private void Show(int index, bool isStormy)
    {
        if (moods.Count == 0) return;
        var mood = moods[Math.Min(moods.Count - 1, index)];
        storm?.SetActive(isStormy);
        view?.Background = mood.above;
        fog?.Color = mood.horizon;
        sun?.Color = mood.light;
        sun?.Shade = mood.shade;
        foreach (var other in moods) other.only?.SetActive(other == mood);
    }
}

public class SkyMood
{
    public Color above;
    public Color horizon;
    public Color light;
    public Color shade;

    /// <summary>What shows only then.</summary>
    public SceneObject? only;
}
