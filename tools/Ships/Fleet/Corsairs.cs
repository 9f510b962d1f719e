/*
 * Holds five sailing warships as plain data, with no methods of its own. The array is built once,
 * when the runtime initialises the class, and a ship's parts are constructed and have their brace
 * options set before the Ship constructor receives them. Parts are placed by coordinates on a
 * canvas where y grows downwards, so a mast top has a smaller y than the deck. Their order runs
 * from back to front, with sails ahead of the hull and gun ports near the end. Bare names such as
 * Walnut, Circle and Smooth arrive through the two static usings.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 31 to 35: cannons, ghosts and crowns.</summary>
public static class Corsairs
{
    /// <summary>
    /// Entry order matters: the summary gives levels 31 to 35 and there are five entries, so
    /// counting in order puts Corsair at 31 and Royal Galleon at 35, and an insertion shifts that
    /// match. Nothing here links one part to another, so related numbers must be moved together.
    /// Flags repeat the x of their rig, as 54 and 122 do in Corsair. Royal Galleon's cabin tiers
    /// sit at y 86, 110 and 134 with height 24, so 134 - 24 = 110 and 110 - 24 = 86, and they meet
    /// without a gap. The Frigate's gun rows must follow the white bands they sit on.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Corsair", 0, 200,
            new Spar((164, 120), (198, 96), Walnut, 4),
            new SquareRig(54, 24, 108, 66, 2, Coal) { MastColor = Walnut, Taper = 0.7 },
            new SquareRig(122, 14, 116, 84, 2, Coal) { Sign = Sign.Skull, SignColor = White, MastColor = Walnut, Taper = 0.7 },
            new Sail(Red, (152, 40, 5), (194, 98, -4), (166, 112)),
            new Flag(54, 10, 28, Red),
            new Flag(122, 2, 28, Red),
            new Cabin(6, 126, 46, 30, Wine) { Windows = 3, Pane = Lamp, Lean = (-4, 2) },
            new Hull((6, 116), (190, 110), Coal) { Sag = 12, Trim = Red, Rake = 24, Boot = Wine, BootTop = 160 },
            new Ports(PortKind.Gun, 6, (36, 144, -3), (150, 140)) { Size = 12, Color = Gold }),

        new("Ghost Ship", 0, 200,
            new Mark("#9FF5D8", Circle(100, 92, 92), 0.28),
            new Spar((164, 122), (198, 90), Teal, 4),
            new Spar((40, 130), (36, 20), Teal, 4),
            new Spar((94, 130), (94, 6), Teal, 4),
            new Spar((146, 130), (150, 18), Teal, 4),
            new Shape("#C9FBE9", (12, 34), (58, 34, 6), (62, 88), (54, 76), (48, 100), (38, 84), (28, 106), (22, 86), (10, 96, -6)),
            new Shape("#C9FBE9", (64, 20), (122, 20, 9), (126, 98), (116, 84), (108, 112), (96, 90), (84, 116), (76, 92), (62, 106, -8)),
            new Shape("#C9FBE9", (130, 32), (172, 32, 6), (176, 84), (168, 74), (160, 98), (150, 82), (142, 102), (128, 90, -6)),
            new Emblem(Sign.Skull, 96, 54, 38, Teal),
            new Cabin(4, 128, 44, 34, "#3C8F8A") { Windows = 3, Pane = "#D8FF7A", Lean = (-5, 0) },
            new Hull((4, 112), (192, 106), "#3C8F8A") { Sag = 14, Trim = "#9FF5D8", Rake = 24, Planks = 1 },
            new Ports(PortKind.Hole, 5, (44, 148), (146, 144)) { Size = 13 }),

        new("Galleon", 0, 200,
            new Spar((164, 118), (199, 88), Oak, 4),
            new SquareRig(46, 28, 92, 48, 2, Cloth) { Stripe = Red, Taper = 0.75 },
            new SquareRig(98, 14, 112, 66, 2, Cloth) { Stripe = Red, Taper = 0.75 },
            new SquareRig(152, 26, 110, 52, 2, Cloth) { Stripe = Red, Taper = 0.75 },
            new Flag(98, 2, 28, Gold),
            new Flag(46, 14, 22, Gold),
            new Cabin(6, 108, 34, 30, Wood) { Windows = 2, Pane = Lamp, Lean = (-4, 2), Roof = Red },
            new Cabin(6, 130, 60, 24, Wood) { Windows = 4, Pane = Lamp, Lean = (0, 0), Tall = 0.5 },
            new Cabin(150, 124, 36, 22, Wood) { Lean = (0, 5) },
            new Hull((4, 112), (190, 112), Oak) { Sag = 14, Trim = Gold, TrimWidth = 8, Rake = 20, Planks = 1 },
            new Ports(PortKind.Gun, 6, (40, 150, 0), (148, 150)) { Size = 12 }),

        new("Frigate", 0, 200,
            new Spar((164, 118), (199, 90), Gold, 4),
            new SquareRig(40, 22, 112, 54, 3, White) { Second = Sky },
            new SquareRig(92, 10, 112, 64, 3, White) { Second = Sky },
            new SquareRig(146, 16, 112, 58, 3, White) { Second = Sky },
            new Sail(Blue, (166, 42, 5), (196, 92, -4), (172, 108)),
            new Flag(8, 84, -8, Red) { Pole = 120 },
            new Hull((4, 114), (192, 108), Navy) { Sag = 9, Trim = Navy, TrimWidth = 4, Rake = 20, Boot = Red, BootTop = 162 },
            new Mark(White, Closed((7, 126, -8), (188, 122), (184, 136, 8), (9, 140))),
            new Mark(White, Closed((10, 146, -5), (178, 143), (174, 153, 5), (12, 156))),
            new Ports(PortKind.Gun, 8, (24, 136, -5), (170, 131)) { Size = 10 },
            new Ports(PortKind.Gun, 7, (30, 154, -4), (158, 150)) { Size = 9 }),

        new("Royal Galleon", 0, 200,
            new Spar((164, 114), (199, 80), Gold, 4),
            new SquareRig(46, 22, 86, 52, 2, Violet) { Taper = 0.75, Sign = Sign.Star, SignColor = Gold, MastColor = Gold },
            new SquareRig(100, 12, 108, 68, 2, Violet) { Taper = 0.75, Sign = Sign.Crown, SignColor = Gold, MastColor = Gold },
            new SquareRig(154, 22, 104, 54, 2, Violet) { Taper = 0.75, Sign = Sign.Star, SignColor = Gold, MastColor = Gold },
            new Flag(100, 2, 30, Red) { Forked = true },
            new Flag(46, 12, 24, Red) { Forked = true },
            new Cabin(6, 86, 30, 24, Cloth) { Windows = 2, Pane = Lamp, Lean = (-4, 2), Roof = Gold, Tall = 0.5 },
            new Cabin(4, 110, 48, 24, Cloth) { Windows = 3, Pane = Lamp, Roof = Gold, Tall = 0.5 },
            new Cabin(4, 134, 68, 24, Cloth) { Windows = 5, Pane = Lamp, Roof = Gold, Tall = 0.5 },
            new Hull((2, 116), (192, 104), Violet) { Sag = 12, Trim = Gold, TrimWidth = 10, Rake = 20, Boot = Gold, BootTop = 161 },
            new Ports(PortKind.Gun, 7, (34, 146, -2), (154, 142)) { Size = 12, Color = Gold },
            new Shape(Gold, Smooth((180, 118), (186, 98), (196, 92), (199, 102), (192, 122))) { Ink = 4 }),
    ];
}
