namespace Varnok;

/// <summary>Of the things of one group, the player has picked one.</summary>
public enum ObjectGroup
{
    None = 0,

    /// <summary>Effects that show when somebody joins.</summary>
    Recruit = 1,

    /// <summary>Effects that stay on the leader.</summary>
    Permanent = 2,

    /// <summary>Effects that show when a leader is taken.</summary>
    Kill = 3,

    Victory = 4,
}
