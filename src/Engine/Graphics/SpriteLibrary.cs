using System.Globalization;
using System.Numerics;
using System.Xml;

namespace Varnok.Engine;

/// <summary>The game's pictures by path. A game's own pictures hide the common ones of the same path.</summary>
public sealed class SpriteLibrary(ContentFolders folders)
{
    private readonly Dictionary<string, Sprite?> _sprites = [];
    private int _version;

    /// <summary>The picture, or null if there is none, which is logged once.</summary>
    public Sprite? Get(string path)
    {
        if (_version != folders.Version)
        {
            _version = folders.Version;
            _sprites.Clear();
        }

        if (_sprites.TryGetValue(path, out var known)) return known;
        var sprite = Find(path);
        _sprites[path] = sprite;
        return sprite;
    }

    /// <summary>True if the picture is there; nothing is logged.</summary>
    public bool Has(string path) => _sprites.TryGetValue(path, out var known) ? known != null : FileOf(path) != null;

    private string? FileOf(string path) => path.Length == 0 ? null : folders.Find("pictures", path, ".svg");

    private Sprite? Find(string path)
    {
        if (FileOf(path) is not { } file)
        {
            Log.Error($"there is no picture '{path}'");
            return null;
        }

        try
        {
            // Only the root element is read here: size and border. The drawing itself waits until it is seen.
            using var reader = XmlReader.Create(file);
            reader.MoveToContent();
            var box = Numbers(reader.GetAttribute("viewBox"));
            var border = Numbers(reader.GetAttribute("data-border"));
            if (box.Length != 4 || box[2] <= 0 || box[3] <= 0) throw new FormatException("it needs a view box with four numbers");
            if (border.Length is not (0 or 4)) throw new FormatException("its border needs four numbers");
            return new Sprite(path, file, new Vector2(box[2], box[3]), border.Length == 4 ? new Vector4(border[0], border[1], border[2], border[3]) : Vector4.Zero);
        }
        catch (Exception fault) when (fault is FormatException or XmlException or IOException)
        {
            Log.Error($"the picture {file} cannot be read: {fault.Message}");
            return null;
        }
    }

    private static float[] Numbers(string? text) => text == null
        ? []
        : Array.ConvertAll(text.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries), part => float.Parse(part, CultureInfo.InvariantCulture));
}
