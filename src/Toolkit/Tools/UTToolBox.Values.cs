using Varnok.Engine;

namespace UTTools;

/// <summary>Colours, vectors and numbers.</summary>
public static partial class UTToolBox
{
    public static Color SetAlpha(Color color, float a) => color.WithAlpha(a);
}
