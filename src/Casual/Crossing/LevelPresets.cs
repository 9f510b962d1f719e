using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>The templates of one kind of block: 0 is a road, 1 neutral ground, 2 the goal.</summary>
public class LevelGeneratorBlock
{
    public string name = "";
    public int size = 5;
    public Template[] items = [];

    /// <summary>They come one after the other, not by chance.</summary>
    public bool inOrder;
}

/// <summary>Which neutral blocks a difficulty uses; a number that stands there twice comes twice as often.</summary>
public class DifficultPreset
{
    public string name = "";
    public int difficult;
    public int[] blocks = [];
}

/// <summary>How a level looks.</summary>
public class LevelPreset
{
    public Color material = Color.White;
    public Color fogColor = Color.White;
    public Template[] randomObjects = [];

    /// <summary>What the sun makes of a colour, and what is left of it in the shade.</summary>
    public Color light = new(1.03f, 0.99f, 0.92f);

    public Color shade = new(0.67f, 0.67f, 0.79f);

    public void Apply(StageBody? terrain, LevelTanvel level)
    {
        terrain?.Color = material;
        terrain?.World.Find<Fog>()?.Color = fogColor;
        if (level.World.Find<DirectionalLight>() is { } sun) (sun.Color, sun.Shade) = (light, shade);
        level.SetProps(randomObjects);
    }
}
