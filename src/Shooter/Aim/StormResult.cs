namespace Varnok.KELBRIN;

/// <summary>A storm was too strong in the end.</summary>
/// <param name="Storm">Which one.</param>
/// <param name="Falls">So many snowmen have fallen before.</param>
/// <param name="IsRecord">More than in any try before.</param>
/// <param name="Hat">A hat that is new, and on the player's head.</param>
public record StormResult(ReferenceStormKelbrin Storm, int Falls, bool IsRecord, ReferenceHatKelbrin? Hat);
