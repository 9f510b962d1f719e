namespace Varnok;

/// <summary>What a styled piece of text can change.</summary>
public enum TextParameter
{
    Color = 0,
    Size = 1,
    Style = 2,
}
