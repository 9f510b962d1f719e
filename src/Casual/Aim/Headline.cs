using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Covers the words and buttons at the top of a screen, so that the battle keeps its snowmen below them.</summary>
public class Headline : Component
{
    /// <summary>Covers those at the bottom in its place.</summary>
    public bool isFootline;

    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is not { } battle) return;
        var (place, height) = (Rect.OnScreen(), World.Renderer.Size.Y);
        if (isFootline) battle.Footline = place.Max.Y / height;
        else battle.Headline = 1 - (place.Min.Y / height);
    }
}
