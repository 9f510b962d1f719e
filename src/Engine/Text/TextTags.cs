using System.Globalization;

namespace Varnok.Engine;

/// <summary>The look that tags give to a letter.</summary>
internal readonly record struct TextLook(float Size, bool Bold, bool Italic, Color Color);

/// <summary>Reads the tags of a text: color, size, b, i, nested. What is no tag stays text.</summary>
internal sealed class TextTags
{
    private readonly Stack<(char Tag, TextLook Before)> _open = new();

    public void Begin() => _open.Clear();

    /// <summary>The length of the tag that starts here, or 0 if it is none; the look is changed by it.</summary>
    public int Read(ReadOnlySpan<char> text, ref TextLook look)
    {
        var end = text.IndexOf('>');
        if (end < 2) return 0;
        var tag = text[1..end];
        if (tag[0] == '/')
        {
            // A closing tag must end the innermost open one, or it is text.
            if (NameOf(tag[1..]) is not { } closed || !_open.TryPeek(out var open) || open.Tag != closed) return 0;
            look = _open.Pop().Before;
            return end + 1;
        }

        var equals = tag.IndexOf('=');
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        if (NameOf(equals < 0 ? tag : tag[..equals]) is not { } name) return 0;
        var next = look;
        switch (name)
        {
            case 'b' when equals < 0:
                next = look with { Bold = true };
                break;
            case 'i' when equals < 0:
                next = look with { Italic = true };
                break;
            case 'c' when TextColors.TryParse(value, out var color):
                next = look with { Color = color with { A = color.A * look.Color.A } };
                break;
            case 's' when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000:
                next = look with { Size = size };
                break;
            default:
                return 0;
        }

        _open.Push((name, look));
        look = next;
        return end + 1;
    }

    private static char? NameOf(ReadOnlySpan<char> name)
    {
        if (name.Equals("b", StringComparison.OrdinalIgnoreCase)) return 'b';
        if (name.Equals("i", StringComparison.OrdinalIgnoreCase)) return 'i';
        if (name.Equals("color", StringComparison.OrdinalIgnoreCase)) return 'c';
        if (name.Equals("size", StringComparison.OrdinalIgnoreCase)) return 's';
        return null;
    }
}
