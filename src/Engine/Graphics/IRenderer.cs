using System.Numerics;

namespace Varnok.Engine;

/// <summary>Puts a finished list on the screen.</summary>
public interface IRenderer
{
    IImages Images { get; }

    /// <summary>Size of the window in pixels.</summary>
    Vector2 Size { get; }

    /// <summary>Name of what draws.</summary>
    string CardName { get; }

    void Draw(DrawList list);
}

/// <summary>A renderer for runs without a window: it only counts.</summary>
public sealed class CountingRenderer(Vector2 size) : IRenderer
{
    public IImages Images { get; } = new NoImages();
    public Vector2 Size { get; set; } = size;
    public string CardName => "none";
    public int Frames { get; private set; }
    public int Quads { get; private set; }
    public int Calls { get; private set; }

    /// <summary>Bodies that the cameras of the world saw, each once for every camera.</summary>
    public int Bodies { get; private set; }

    public void Draw(DrawList list)
    {
        Frames++;
        Quads = list.QuadCount;
        Calls = list.Commands.Length;
        Bodies = list.Stage.BodyCount;
    }
}
