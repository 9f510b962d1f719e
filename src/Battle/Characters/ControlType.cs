namespace Varnok;

/// <summary>How a vehicle is steered.</summary>
public enum ControlType
{
    /// <summary>Towards where the keys point.</summary>
    Absolute = 0,

    /// <summary>Forwards and backwards, left and right, as its driver sees it.</summary>
    Relative = 1,
}
