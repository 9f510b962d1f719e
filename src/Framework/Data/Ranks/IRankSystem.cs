namespace Varnok;

/// <summary>Follows the player's experience.</summary>
public interface IRankSystem
{
    IRank? Current { get; }

    /// <summary>The rank at a place of the table; beyond its ends the first or the last.</summary>
    IRank? GetRank(int index);

    IRank? GetRank(double experience);
}
