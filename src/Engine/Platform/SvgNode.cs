using System.Globalization;
using System.Xml;

namespace Varnok.Engine;

/// <summary>An element of a picture's file.</summary>
internal sealed class SvgNode(string name, SvgNode? parent)
{
    /// <summary>Attributes that change a picture and are drawn, or that change nothing. Any other one would be quietly lost.</summary>
    private static readonly HashSet<string> Known =
    [
        "id", "xmlns", "version", "viewBox", "width", "height", "d", "x", "y", "rx", "ry", "cx", "cy", "r", "x1", "y1", "x2", "y2", "fx", "fy", "points",
        "href", "transform", "opacity", "clip-path", "clip-rule", "fill", "fill-opacity", "fill-rule", "stroke", "stroke-opacity", "stroke-width",
        "stroke-miterlimit", "stroke-linejoin", "stroke-linecap", "stroke-dasharray", "stroke-dashoffset",
        "offset", "stop-color", "stop-opacity", "gradientTransform", "gradientUnits", "spreadMethod",
    ];

    private readonly Dictionary<string, string> _attributes = [];

    public string Name { get; } = name;
    public SvgNode? Parent { get; } = parent;
    public List<SvgNode> Children { get; } = [];

    public string? this[string attribute] => _attributes.GetValueOrDefault(attribute);

    /// <summary>An attribute of this element or the nearest one above that has it.</summary>
    public string? Inherited(string attribute)
    {
        for (var at = this; at != null; at = at.Parent)
            if (at._attributes.TryGetValue(attribute, out var value)) return value;
        return null;
    }

    public float Number(string attribute, float otherwise = 0) => Parse(this[attribute], otherwise);

    /// <summary>Reads "12.5", "12px" or "50%".</summary>
    public static float Parse(string? text, float otherwise)
    {
        if (text == null) return otherwise;
        var number = text.AsSpan().Trim();
        var percent = number.EndsWith("%");
        if (percent) number = number[..^1];
        else if (number.EndsWith("px")) number = number[..^2];
        var value = float.Parse(number, CultureInfo.InvariantCulture);
        return percent ? value / 100 : value;
    }

    /// <summary>Reads a picture into elements; those with an id are also listed by it.</summary>
    public static SvgNode Load(TextReader text, Dictionary<string, SvgNode> byId)
    {
        using var reader = XmlReader.Create(text, new XmlReaderSettings { IgnoreComments = true, IgnoreWhitespace = true });
        SvgNode? root = null, at = null;
        while (reader.Read())
        {
            if (reader.NodeType == XmlNodeType.EndElement) at = at?.Parent;
            if (reader.NodeType != XmlNodeType.Element) continue;
            var node = new SvgNode(reader.LocalName, at);
            at?.Children.Add(node);
            root ??= node;
            var empty = reader.IsEmptyElement;
            while (reader.MoveToNextAttribute()) node.Add(reader);
            if (node["id"] is { } id) byId[id] = node;
            if (!empty) at = node;
        }

        return root ?? throw new FormatException("it is empty");
    }

    private void Add(XmlReader reader)
    {
        // What a drawing program notes for itself has a prefix of its own; "data-" is for the game.
        if (reader.Prefix is not ("" or "xlink") || reader.LocalName.StartsWith("data-", StringComparison.Ordinal)) return;
        if (!Known.Contains(reader.LocalName)) throw new FormatException($"'{reader.LocalName}' of a '{Name}' is not drawn");
        _attributes[reader.LocalName] = reader.Value;
    }
}
