using System.Numerics;

namespace Varnok.Engine;

/// <summary>The look of every screen in one place: colours and text styles by name, and how widgets show their state.</summary>
public static class Theme
{
    public static readonly Color Ink = Hex("#1E3A56");
    public static readonly Color Cream = Hex("#FFF6E0");
    public static readonly Color Gold = Hex("#FFC83D");
    public static readonly Color Focus = Hex("#FFE27A");

    /// <summary>The picture of the ring around the widget that has the keyboard, and how far it reaches out.</summary>
    public const string FocusRing = "ui/rounded";
    public const float FocusReach = 7;

    /// <summary>Light on a widget under the pointer, and tints of a pressed and of a disabled one.</summary>
    public const float HoverShine = 0.1f;
    public static readonly Color Pressed = Hex("#C9D2DC");
    public static readonly Color Disabled = new(0.78f, 0.8f, 0.84f);

    /// <summary>Seconds in which a widget changes from one state to the next.</summary>
    public const float StateTime = 0.09f;

    /// <summary>Seconds in which a switch slides over.</summary>
    public const float SlideTime = 0.14f;

    /// <summary>Pictures of a drop-down's open list and of the row under the pointer in it.</summary>
    public const string DropdownList = "ui/dropdown_list";
    public const string DropdownItem = "ui/dropdown_item";

    /// <summary>What marks chosen letters in a text field.</summary>
    public static readonly Color Selection = new(0.25f, 0.66f, 0.91f, 0.4f);

    private static readonly Dictionary<string, Color> Colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["ink"] = Ink,
        ["inkSoft"] = Hex("#5B7288"),
        ["cream"] = Cream,
        ["creamShade"] = Hex("#F3E0B8"),
        ["wood"] = Hex("#B87A3F"),
        ["woodDark"] = Hex("#85532A"),
        ["sea"] = Hex("#1E8FCB"),
        ["seaLight"] = Hex("#7FDDF0"),
        ["seaDeep"] = Hex("#1670AD"),
        ["gold"] = Gold,
        ["goldDark"] = Hex("#B8680A"),
        ["gem"] = Hex("#8E37C9"),
        ["premium"] = Hex("#E2552F"),
        ["good"] = Hex("#2F8A35"),
        ["bad"] = Hex("#C23B32"),
        ["veil"] = Hex("#0B223AB0"),
    };

    private static readonly Dictionary<string, TextStyle> Styles = new(StringComparer.OrdinalIgnoreCase)
    {
        // On ribbons and over the bay: light letters with a dark line.
        ["title"] = Light(44, 5),
        ["hero"] = Light(72, 7),
        ["caption"] = Light(28, 4),
        ["amount"] = Light(34, 4),
        ["badge"] = Light(26, 4),

        // On buttons.
        ["button"] = Light(34, 4),
        ["buttonSmall"] = Light(26, 4),
        ["buttonPale"] = Light(34, 4) with { Color = Hex("#DCE2E7"), OutlineColor = Hex("#5D6B7A") },

        // On cream panels: dark letters without a line.
        ["heading"] = Dark(36, "Bold"),
        ["body"] = Dark(27, "Medium"),
        ["small"] = Dark(22, "Medium") with { Color = Hex("#5B7288") },
        ["value"] = Dark(30, "Bold") with { Align = TextAlign.Right },
        ["field"] = Dark(28, "Medium") with { Wrap = false, Tags = false },
        ["hint"] = Dark(28, "Medium") with { Wrap = false, Color = Hex("#9A8F78") },
    };

    /// <summary>A colour of the theme by name.</summary>
    public static bool TryColor(string name, out Color color) => Colors.TryGetValue(name, out color);

    public static bool HasStyle(string name) => Styles.ContainsKey(name);

    /// <summary>A text style by name; an unknown one is logged and gives plain text.</summary>
    public static TextStyle Style(string name)
    {
        if (Styles.TryGetValue(name, out var style)) return style;
        Log.Error($"there is no text style '{name}'");
        return Styles["body"];
    }

    private static TextStyle Light(float size, float outline) => new(size)
    {
        Font = "Bold",
        Color = Color.White,
        Align = TextAlign.Center,
        Outline = outline,
        OutlineColor = Ink,
        Shadow = new Vector2(0, -outline * 0.5f),
        ShadowColor = Ink.WithAlpha(0.55f),
        LineSpacing = 0.95f,
    };

    private static TextStyle Dark(float size, string font) => new(size) { Font = font, Color = Ink };

    internal static Color Hex(string text) => Color.TryParseHex(text, out var color) ? color : throw new FormatException(text);
}
