/*
 * Gives five oared and junk-rigged vessels as static data, filled in once when the class is
 * initialised. Masts here are separate Spars listed ahead of the sail they carry, so the sail
 * covers the mast and both need the same change when one moves: the Longship has x 98 in its Spar
 * and in its SquareSail. Four-cornered Sails with Battens serve the junks and the Turtle Ship.
 * Hulls come after masts and sails, and oars after the hull, so that they show against its side.
 * Shade(Forest, 0.45) is computed during initialisation to colour the seams of the Turtle Ship's
 * shell.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 16 to 20: oars, dragons and bamboo.</summary>
public static class OldWorld
{
    /// <summary>
    /// Painted eyes take two parts in a fixed order, a light disc and then an Ink pupil set
    /// slightly towards the bow: the Junk has centres at x 158 and 160, the Trireme at 152 and 155.
    /// Reversed, the disc would cover the pupil. The Longship's shields follow its oars for the
    /// same reason, lying over their upper ends. The Turtle Ship's Steel spikes precede the Forest
    /// shell, which hides their bases, and the shell's seams are absolute path data that must be
    /// redrawn if it moves. The Treasure Junk's sun shares x 94 with the middle mast and comes
    /// after all three sails.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Longship", 6, 192,
            new Spar((98, 146), (98, 14), Oak, 5),
            new SquareSail(98, 24, 112, 88, Cloth) { Stripe = Red },
            new Shape(Oak, Smooth((154, 140), (168, 104), (160, 72), (170, 52), (190, 56), (196, 68), (180, 74), (186, 110), (170, 150))) { Ink = 5 },
            new Mark(Gold, Circle(176, 63, 4)),
            new Shape(Oak, Smooth((40, 144), (20, 116), (22, 84), (8, 72), (20, 62), (34, 78), (34, 108), (56, 136))) { Ink = 5 },
            new Hull((24, 120), (180, 116), Oak) { Sag = 14, Rake = 22, Tuck = 16, Planks = 1, Trim = Walnut },
            new Oars(5, 58, 146, 142),
            new Ports(PortKind.Shield, 6, (48, 136, -3), (156, 134)) { Size = 20, Color = Blue, Second = Gold }),

        new("Trireme", 2, 198,
            new Spar((92, 130), (92, 14), Oak, 5),
            new SquareSail(92, 24, 108, 74, Violet) { Sign = Sign.Sun, SignColor = Gold },
            new Shape(Gold, Smooth((30, 134), (10, 108), (14, 76), (36, 62), (46, 74), (30, 84), (30, 106), (48, 126))) { Ink = 4.5 },
            new Cabin(36, 122, 34, 22, Red) { Roof = Gold },
            new Shape(Gold, (150, 130), (204, 152), (150, 170)),
            new Hull((14, 122), (176, 116), Red) { Sag = 6, Rake = 8, Flare = 3, Trim = Gold, TrimWidth = 8, Tuck = 20 },
            new Oars(8, 46, 150, 140, Cloth) { Reach = 18 },
            new Shape(Cloth, Ellipse(152, 142, 12, 8.5)) { Ink = 3.5 },
            new Mark(Ink, Circle(155, 142, 4.5)),
            new Shape(Gold, Smooth((162, 118), (172, 96), (170, 78), (184, 68), (196, 78), (186, 84), (188, 104), (178, 124)))),

        new("Junk", 4, 196,
            new Spar((62, 140), (62, 36), Walnut, 5),
            new Spar((122, 140), (122, 10), Walnut, 5),
            new Sail(Red, (40, 42, 3), (80, 52, 7), (84, 118), (32, 122, 8)) { Battens = 3 },
            new Sail(Red, (96, 14, 6), (144, 30, 14), (154, 116), (92, 122, 6)) { Battens = 4 },
            new Cabin(12, 126, 36, 28, Straw) { Windows = 2, Roof = Forest, Pane = Lamp, Lean = (-4, 0) },
            new Hull((6, 118), (194, 104), Walnut) { Sag = 16, Trim = Gold, Rake = 36, Tuck = 20, Planks = 1 },
            new Shape(Cloth, Circle(158, 138, 8)) { Ink = 3.5 },
            new Mark(Ink, Circle(160, 138, 3.5))),

        new("Turtle Ship", 2, 198,
            new Spar((70, 90), (70, 12), Walnut, 5),
            new Sail(Gold, (44, 14, 3), (92, 22, 7), (98, 68), (38, 72, 5)) { Battens = 2 },
            new Shape(Steel, (26, 118), (26, 80), (48, 104)) { Ink = 4 },
            new Shape(Steel, (48, 100), (54, 62), (74, 92)) { Ink = 4 },
            new Shape(Steel, (82, 92), (94, 54), (106, 92)) { Ink = 4 },
            new Shape(Steel, (112, 92), (130, 62), (134, 104)) { Ink = 4 },
            new Shape(Forest, (12, 126, 46), (154, 126)) { Ink = 5, Lines = "M24 126L42 102L66 102L82 126M66 102L74 78M66 102L82 126M100 102L90 78M82 126L100 102L126 102L142 126M42 102L36 92M126 102L132 92", LineWidth = 3.5, LineColor = Shade(Forest, 0.45) },
            new Shape(Green, Smooth((138, 142), (148, 108), (144, 86), (158, 68), (182, 72), (196, 86), (192, 96), (172, 96), (172, 120), (164, 150))) { Ink = 5 },
            new Mark(White, Circle(170, 80, 5.5)),
            new Mark(Ink, Circle(172, 81, 3)),
            new Shape(Gold, (150, 74), (140, 56), (160, 66)) { Ink = 3.5 },
            new Hull((8, 122), (170, 126), Oak) { Sag = 0, Trim = Red, TrimWidth = 9, Rake = 18, Tuck = 16 },
            new Oars(5, 48, 130, 146),
            new Ports(PortKind.Gun, 5, (36, 149), (132, 149)) { Size = 11 }),

        new("Treasure Junk", 0, 200,
            new Spar((46, 126), (46, 38), Walnut, 4),
            new Spar((94, 140), (94, 4), Walnut, 5),
            new Spar((148, 140), (148, 26), Walnut, 4),
            new Sail(Gold, (28, 42, 3), (60, 50, 6), (66, 96), (24, 100, 5)) { Battens = 2 },
            new Sail(Gold, (68, 12, 6), (112, 24, 12), (122, 116), (64, 122, 6)) { Battens = 4 },
            new Sail(Gold, (132, 34, 3), (166, 42, 10), (176, 108), (130, 114, 4)) { Battens = 3 },
            new Emblem(Sign.Sun, 94, 70, 34, Red),
            new Cabin(10, 134, 58, 24, Red) { Windows = 4, Pane = Lamp, Lean = (-4, 0) },
            new Shape(Forest, (0, 112, -4), (8, 98), (62, 98, -4), (72, 112)),
            new Hull((2, 118), (198, 100), Wine) { Sag = 15, Trim = Gold, TrimWidth = 9, Rake = 34, Tuck = 20 },
            new Ports(PortKind.Lamp, 6, (38, 152), (138, 150)) { Size = 11 },
            new Shape(Cloth, Circle(164, 134, 8)) { Ink = 3.5 },
            new Mark(Ink, Circle(166, 134, 3.5))),
    ];
}
