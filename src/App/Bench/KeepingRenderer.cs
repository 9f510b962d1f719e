using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Draws, and keeps the last list, so that it can be drawn again without the game.</summary>
internal sealed class KeepingRenderer(IRenderer renderer) : IRenderer
{
    public DrawList? Last { get; private set; }
    public IImages Images => renderer.Images;
    public string CardName => renderer.CardName;
    public Vector2 Size => renderer.Size;

    /// <summary>Takes lists without putting them on the screen.</summary>
    public bool IsIdle { get; set; }

    public void Draw(DrawList list)
    {
        Last = list;
        if (!IsIdle) renderer.Draw(list);
    }
}
