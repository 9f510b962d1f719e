namespace Varnok;

/// <summary>The record of a unit, as prices that are paid in units and quests see it.</summary>
public interface IBoardUnit
{
    long Level { get; }

    /// <summary>How many of these units stand on the board.</summary>
    int Amount { get; }

    /// <summary>How many of them the player has ever had.</summary>
    long OwnNumber { get; }
}
