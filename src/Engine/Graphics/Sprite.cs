using System.Numerics;

namespace Varnok.Engine;

/// <summary>A picture that can be drawn at any size. Its pixels are made when it is first drawn.</summary>
public sealed class Sprite
{
    internal Sprite(string path, string file, Vector2 size, Vector4 border)
    {
        Path = path;
        File = file;
        Size = size;
        Border = border;
    }

    /// <summary>Name below the pictures' folders, without extension: "ui/panel_window".</summary>
    public string Path { get; }

    /// <summary>The file that it is drawn from.</summary>
    public string File { get; }

    /// <summary>Size in reference pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>Widths of the parts that keep their size when the picture is sliced: left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    public bool HasBorder => Border != Vector4.Zero;

    /// <summary>An encoded picture that came from outside the game's content, in place of the file.</summary>
    internal byte[]? Data { get; init; }

    /// <summary>Where the renderer keeps its pixels; the store of images owns this.</summary>
    internal object? Pixels { get; set; }

    public override string ToString() => Path;
}
