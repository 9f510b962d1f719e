using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Covers the words and buttons at the top of a screen, so that the battle keeps its snowmen below them.</summary>
public class Headline : Component
{
    protected override void OnFrame() => ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager)?.Headline = 1 - (Rect.OnScreen().Min.Y / World.Renderer.Size.Y);
}
