/*
 * Describes five seagoing sailing ships as plain data, built once when the type is initialised.
 * Masts with fore-and-aft sails are put together by hand from Spar and Sail, while SquareRig
 * brings its own mast and works out its sails from a top, a foot and a width. Hulls come after
 * masts and sails and hide their lower ends. Positions are absolute, so a flag, its mast and its
 * sails share an x only because the numbers agree.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 21 to 25: spice, silk and a full hold.</summary>
public static class Traders
{
    /// <summary>
    /// The Caravel's three Walnut spars follow the sails because they lie along the sails' upper
    /// edges. A SquareRig needs no Spar for its mast: the Brig's first one runs from 18 - 8 = 10 to
    /// 118 + 14 = 132, where the hull covers it. The Clipper's lowest sails overlap, as 40 + 27 =
    /// 67 lies past 90 - 31 = 59, so the rig nearer the bow is painted over the one behind. Its
    /// Taper of 0.5 makes the first rig's sails 27, 36, 45 and 54 wide.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Cog", 2, 198,
            new Spar((102, 146), (102, 14), Oak, 6),
            new SquareSail(102, 40, 116, 74, Cloth) { Sign = Sign.Anchor, SignColor = Blue },
            new Shape(Wood, (86, 18), (118, 18), (112, 36), (92, 36)),
            new Flag(102, 4, 30, Red),
            new Cabin(10, 128, 48, 34, Wood) { Windows = 3, Pane = Ink, Lean = (-6, 2), Tall = 0.35 },
            new Cabin(152, 124, 38, 26, Wood) { Windows = 2, Pane = Ink, Lean = (-2, 6), Tall = 0.35 },
            new Hull((10, 120), (190, 116), Oak) { Sag = 12, Rake = 26, Tuck = 14, Planks = 2, Trim = Blue }),

        new("Caravel", 2, 198,
            new Spar((40, 130), (44, 40), Oak, 4),
            new Spar((86, 140), (92, 22), Oak, 5),
            new Spar((142, 140), (148, 34), Oak, 4),
            new Sail(Cloth, (24, 30, 3), (74, 104, -5), (18, 110, -7)) { Stripe = Red },
            new Sail(Cloth, (62, 8, 4), (134, 110, -8), (58, 120, -10)) { Stripe = Red },
            new Sail(Cloth, (128, 22, 3), (190, 104, -6), (126, 114, -8)) { Stripe = Red },
            new Spar((20, 22), (78, 106), Walnut, 3),
            new Spar((58, 2), (138, 112), Walnut, 3),
            new Spar((124, 16), (194, 106), Walnut, 3),
            new Cabin(8, 130, 50, 26, Oak) { Windows = 3, Pane = Lamp, Lean = (-4, 2) },
            new Hull((8, 120), (190, 110), Teal) { Sag = 13, Trim = Gold, Rake = 26, Planks = 1 }),

        new("Schooner", 0, 200,
            new Spar((60, 140), (60, 14), Cream, 4),
            new Spar((118, 140), (118, 8), Cream, 4),
            new Spar((160, 126), (198, 108), Cream, 4),
            new Sail(White, (22, 34, 2), (55, 50), (55, 124), (6, 118, 5)) { Stripe = Blue },
            new Sail(White, (76, 28, 2), (113, 46), (113, 124), (68, 122, 4)) { Stripe = Blue },
            new Sail(Blue, (124, 18, 7), (194, 106, -7), (152, 112)),
            new Sail(White, (124, 56, 4), (150, 122, -3), (124, 124)),
            new Flag(60, 10, 24, Gold),
            new Flag(118, 4, 24, Gold),
            new Hull((6, 126), (186, 118), Navy) { Sag = 9, Trim = White, Rake = 40, Tuck = 22, Boot = Coral, BootTop = 160 }),

        new("Brig", 0, 200,
            new Spar((160, 124), (198, 100), Oak, 4),
            new SquareRig(62, 18, 118, 76, 3, Cream),
            new SquareRig(128, 12, 118, 80, 3, Cream),
            new Sail(Coral, (150, 40, 5), (194, 102, -4), (164, 114)),
            new Flag(62, 8, 24, Coral),
            new Flag(128, 2, 24, Coral),
            new Hull((8, 120), (186, 114), Oak) { Sag = 10, Trim = Cloth, TrimWidth = 20, Rake = 22, Boot = Coral, BootTop = 160 },
            new Ports(PortKind.Gun, 6, (34, 138, -3), (150, 136)) { Size = 11, Color = Coral }),

        new("Clipper", 0, 200,
            new Spar((164, 122), (199, 96), Gold, 4),
            new SquareRig(40, 26, 116, 54, 4, White) { Taper = 0.5 },
            new SquareRig(90, 12, 116, 62, 4, White) { Taper = 0.5 },
            new SquareRig(142, 18, 116, 58, 4, White) { Taper = 0.5 },
            new Sail(Sky, (164, 44, 5), (196, 98, -4), (172, 112)),
            new Hull((4, 126), (194, 110), Forest) { Sag = 10, Trim = Gold, TrimWidth = 6, Rake = 46, Flare = -6, Tuck = 24, Boot = Coral, BootTop = 160 }),
    ];
}
