namespace Varnok;

/// <summary>Logical input axes.</summary>
public enum Axis
{
    Horizontal = 0,
    Vertical = 1,
    Mouse_X = 2,
    Mouse_Y = 3,
    Mouse_Scroll = 4,
}
