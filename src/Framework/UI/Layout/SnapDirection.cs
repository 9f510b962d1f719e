namespace Varnok;

/// <summary>The direction in which a list snaps to its items.</summary>
public enum SnapDirection
{
    Horizontal = 0,
    Vertical = 1,
}
