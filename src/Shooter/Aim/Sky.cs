using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Lets it get night and morning on the way through the levels.</summary>
public class Sky : Component
{
    /// <summary>So much of a storm's mood covers that of its place.</summary>
    private const float Gloom = 0.65f;

    /// <summary>From the first level to the last, evenly spread.</summary>
    public List<SkyMood> moods = [];

    /// <summary>Lies over all of them in a storm.</summary>
    public SkyMood stormy = new();

    public Camera? view;
    public Fog? fog;
    public DirectionalLight? sun;

    public void Show(int level, int count)
    {
        if (count > 0) Show(level * moods.Count / count, isStormy: false);
    }

    public void ShowStorm(int mood) => Show(mood, isStormy: true);

    private void Show(int index, bool isStormy)
    {
        if (moods.Count == 0) return;
        var mood = moods[Math.Min(moods.Count - 1, index)];
        var gloom = isStormy ? Gloom : 0;
        view?.Background = Color.Lerp(mood.above, stormy.above, gloom);
        fog?.Color = Color.Lerp(mood.horizon, stormy.horizon, gloom);
        sun?.Color = Color.Lerp(mood.light, stormy.light, gloom);
        sun?.Shade = Color.Lerp(mood.shade, stormy.shade, gloom);
        stormy.only?.SetActive(isStormy);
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
