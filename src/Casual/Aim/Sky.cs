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

    public void Show(int level, int count)
    {
        if (moods.Count == 0 || count == 0) return;
        var mood = moods[Math.Min(moods.Count - 1, level * moods.Count / count)];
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
