namespace Varnok.Ships;

/// <summary>What a ship is called in each language of the game.</summary>
public sealed record Names(string En, string Fr, string De, string Es, string Ru);
