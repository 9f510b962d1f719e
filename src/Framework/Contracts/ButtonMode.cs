namespace Varnok;

/// <summary>The phase of a pressed button.</summary>
public enum ButtonMode
{
    Down = 0,
    Press = 1,
    Up = 2,
}
