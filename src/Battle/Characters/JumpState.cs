namespace Varnok;

/// <summary>Where somebody is in his jump. No game uses it.</summary>
public enum JumpState
{
    None = -1,
    Start = 0,
    Air = 1,
    Land = 2,
}
