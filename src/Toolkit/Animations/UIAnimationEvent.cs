namespace UTTools;

/// <summary>The occasions for which a view can have an animation.</summary>
public enum UIAnimationEvent
{
    Open = 0,
    Close = 1,
    Select = 2,
    Deselect = 3,
    Enable = 4,
    Disable = 5,
    MouseIn = 6,
    MouseOut = 7,
    MouseDown = 8,
    MouseUp = 9,
    Click = 10,
    Hold = 11,
    Kill = 12,
    Custom1 = 13,
    Custom2 = 14,
    Custom3 = 15,
    Cease = 16,
    Actuate = 17,
}

/// <summary>What a request does to the animations that a view plays already.</summary>
public enum Superposition
{
    /// <summary>Waits for them.</summary>
    Stack = 0,

    /// <summary>Starts beside them; what waited is dropped.</summary>
    Merge = 1,

    /// <summary>The same, and those that repeat end after their round.</summary>
    Break = 2,
}
