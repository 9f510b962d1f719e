namespace Varnok;

/// <summary>The record of a unit, as prices that are paid in units see it.</summary>
public interface IBoardUnit
{
    /// <summary>How many of these units stand on the board.</summary>
    int Amount { get; }
}
