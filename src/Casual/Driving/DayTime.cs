using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>How the land looks at a time of day.</summary>
public class DayTime
{
    public string name = "";

    /// <summary>Of the meadows.</summary>
    public Color ground = Color.White;

    public Color sun = Color.White;
    public Color shade = Color.White;
    public Color sky = Color.White;

    /// <summary>Light shines in the houses.</summary>
    public bool isDark;
}
