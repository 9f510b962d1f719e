/*
 * Describes five small sailing craft as plain data, built from shared parts. The array is filled
 * once, when the type is initialised, and each Ship receives its parts as a list. The parts hold
 * coordinates in picture units, x growing towards the bow and y downwards, and turn them into
 * shapes when their Draw runs. Colours and the Box helper come in through the static usings.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 6 to 10: one mast and a fair wind.</summary>
public static class SmallSails
{
    /// <summary>
    /// Parts are listed from back to front, so their order matters. The Sloop's mast ends at y 146,
    /// below its deck line, and the hull after it hides the foot; Ports follow the hull they sit
    /// on, and an Emblem follows its sail. A third number in a corner bends the side that starts
    /// there. The Outrigger does without a Hull: a Shape is its body, and two spars reach down to a
    /// float from y 162 to 174, across the sea line at 168.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Sloop", 8, 194,
            new Spar((104, 146), (104, 10), Cream, 4),
            new Sail(Cloth, (98, 16), (98, 128), (28, 126, 9)) { Stripe = Teal },
            new Sail(Coral, (111, 28, 8), (176, 126, -5), (111, 128)),
            new Hull((20, 132), (184, 124), White) { Sag = 6, Trim = Teal, Rake = 34, Boot = Teal, BootTop = 160 },
            new Ports(PortKind.Hole, 3, (72, 150), (116, 149))),

        new("Outrigger", 4, 196,
            new Spar((84, 150), (100, 48), Walnut, 5),
            new Sail(Orange, (164, 14, -14), (134, 72, 0), (170, 120, 12), (64, 138, 26)) { Stripe = Red },
            new Emblem(Sign.Sun, 112, 92, 36, Cloth),
            new Shape(Walnut, (10, 112, -24), (190, 106, 8), (168, 178), (32, 178, 8)) { Ink = 5, Lines = "M14 138Q100 172 186 134", LineColor = Gold, LineWidth = 5 },
            new Spar((62, 146), (50, 168), Straw, 4),
            new Spar((138, 146), (130, 168), Straw, 4),
            new Shape(Straw, Box(26, 162, 130, 12, 6))),

        new("Dhow", 4, 196,
            new Spar((96, 146), (108, 50), Oak, 5),
            new Sail(Cloth, (52, 12, 6), (176, 116, -10), (44, 128, -14)) { Stripe = Wine },
            new Spar((46, 6), (180, 118), Walnut, 4),
            new Cabin(20, 132, 40, 24, Wood) { Windows = 2, Pane = Lamp, Lean = (-4, 0) },
            new Hull((14, 124), (192, 106), Walnut) { Sag = 12, Trim = Gold, Rake = 52, Planks = 1, Tuck = 12 }),

        new("Fishing Smack", 6, 196,
            new Spar((112, 146), (112, 18), Oak, 5),
            new Spar((160, 126), (196, 112), Oak, 4),
            new Sail(Wine, (50, 26, 3), (106, 52), (106, 126), (26, 122, 6)),
            new Emblem(Sign.Fish, 70, 90, 42, Cream),
            new Sail(Straw, (118, 30, 6), (188, 112, -6), (118, 126)),
            new Shape(Wood, Box(32, 116, 20, 22, 5)) { Lines = "M28 123H56M28 131H56", LineColor = Walnut },
            new Shape(Wood, Box(56, 116, 20, 22, 5)) { Lines = "M52 123H80M52 131H80", LineColor = Walnut },
            new Hull((14, 128), (180, 116), Navy) { Sag = 9, Trim = Gold, Rake = 20, Planks = 1 }),

        new("Cutter", 4, 198,
            new Spar((92, 146), (92, 8), Oak, 5),
            new Spar((150, 126), (196, 106), Oak, 4),
            new Sail(Cloth, (36, 44, 2), (86, 62), (86, 126), (14, 122, 6)),
            new Sail(Green, (84, 12), (86, 54), (42, 38, 3)),
            new Sail(Cloth, (98, 46, 5), (140, 124, -4), (98, 126)),
            new Sail(Green, (102, 14, 8), (192, 104, -8), (148, 116, 0)),
            new Flag(92, 6, 26, Gold),
            new Hull((12, 126), (180, 116), Forest) { Sag = 9, Trim = Gold, Rake = 26, Boot = Wine, BootTop = 160 },
            new Ports(PortKind.Gun, 4, (46, 148), (130, 147)) { Color = Gold }),
    ];
}
