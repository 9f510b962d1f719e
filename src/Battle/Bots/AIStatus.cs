namespace Varnok;

/// <summary>The mood of a bot: which of its behaviours runs.</summary>
public enum AIStatus
{
    Calmness = 0,
    Interest = 1,
    Aggression = 2,
    Fear = 3,
    Panic = 4,
    Finder = 5,
}
