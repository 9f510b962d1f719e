/*
 * Builds three short clicks, each wholly inside its list entry: Add hands on the take, so one
 * knock or bubble chains onto the next, and Effect.Make runs the chain with seeded dice.
 */
namespace Varnok.Sounds;

/// <summary>Toy blocks of wood that click into each other.</summary>
internal static class BlockSounds
{
    public static readonly Effect[] All =
    [
        new("snap", -23, 0.02, static random => new Take(0.3).Add(Drums.Wood(310, 0.9, random, 0.06)).Add(Drums.Wood(760, 0.6, random, 0.03), 0.035, 0.7).Add(Water.Bubble(240, 0.06, -0.3), 0, 0.4)),
        new("unsnap", -25, 0.02, static random => new Take(0.3).Add(Drums.Wood(640, 0.5, random, 0.03), 0, 0.5).Add(Water.Bubble(300, 0.09, 0.9), 0.02, 0.7)),
        new("toy_click", -27, 0.02, static random => new Take(0.12).Add(Drums.Wood(900, 0.5, random, 0.03)))
    ];
}
