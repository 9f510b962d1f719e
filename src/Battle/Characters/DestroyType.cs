namespace Varnok;

/// <summary>What a message about an end speaks of.</summary>
public enum DestroyType
{
    None = 0,
    CrashableObject = 1,
    HPSystem = 2,
    Animator = 3,
}
