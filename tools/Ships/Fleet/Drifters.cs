/*
 * Describes five small craft as lists of positioned parts, built mainly from plain shapes and
 * spars. The class is only data: one static array, filled before its first use, with geometry
 * helpers such as Box, Circle and Smooth called while it is being filled. An exception from any of
 * those calls would stop the class from initialising, so one bad entry takes all five ships with
 * it. Within a ship the parts run from back to front.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 1 to 5: whatever floats.</summary>
public static class Drifters
{
    /// <summary>
    /// Lines strings are SVG-style path data in the same absolute coordinates as the shape, so they
    /// must be edited by hand when a shape moves. In the Raft, Box(114, 100, 36, 42, 8) spans x 114
    /// to 150 and its strokes run from 110 to 154, 4 past either side. The Rowing Boat's ring has
    /// centre (142, 144) and radius 13, its cross reaches 16 each way from that centre, and the red
    /// hub comes after it to lie on top. The Dinghy's boom, from (92, 126) to (168, 122), tracks
    /// the foot of the sail.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Raft", 12, 188,
            new Spar((86, 148), (86, 46), Wood, 6),
            new Flag(90, 48, 56, Coral),
            new Emblem(Sign.Star, 117, 65, 24, Cloth),
            new Shape(Wood, Box(114, 100, 36, 42, 8)) { Lines = "M110 112H154M110 130H154", LineColor = Walnut, LineWidth = 4 },
            new Shape(Oak, Box(30, 134, 140, 20, 10)) { Lines = "M72 144H98M112 145H136", LineColor = Walnut },
            new Shape(Wood, Box(18, 149, 164, 24, 12)) { Lines = "M74 157H104M92 164H132", LineColor = Oak },
            new Shape(Straw, Circle(30, 161, 6)) { Ink = 3 },
            new Shape(Cloth, Box(50, 131, 13, 46, 5)),
            new Shape(Cloth, Box(142, 131, 13, 46, 5))),

        new("Washtub", 28, 172,
            new Spar((100, 140), (100, 34), Oak, 5),
            new Shape(Red, (38, 82, 24), (100, 30, 24), (162, 82, -7), (131, 82, -7), (100, 82, -7), (69, 82, -7)) { Ink = 5 },
            new Mark(Cloth, Closed((69, 82, 8), (100, 32, 8), (131, 82, -7), (100, 82, -7))),
            new Mark(Red, Closed((92, 79, 3), (100, 32, 3), (108, 79))),
            new Hull((46, 118), (154, 118), Wood) { Sag = 0, Rake = 12, Tuck = 12, Flare = 3 },
            new Mark(Walnut, Box(74, 122, 3, 50), 0.6),
            new Mark(Walnut, Box(98, 122, 3, 50), 0.6),
            new Mark(Walnut, Box(122, 122, 3, 50), 0.6),
            new Shape(Grey, Box(44, 126, 112, 9, 3)) { Ink = 3.5 },
            new Shape(Wood, Box(38, 110, 124, 12, 6))),

        new("Canoe", 4, 196,
            new Spar((66, 150), (98, 66), Straw, 5),
            new Shape(Coral, Smooth((96, 74), (92, 52), (104, 38), (114, 44), (110, 66))),
            new Shape(Green, Box(112, 96, 36, 52, 9)) { Lines = "M108 108H152M108 120H152", LineColor = Gold, LineWidth = 4 },
            new Shape(Teal, (16, 96, -33), (184, 96, 10), (166, 176), (34, 176, 10)) { Ink = 5, Lines = "M22 140L34 154L46 142L58 156L70 144L82 156L94 144L106 156L118 144L130 156L142 144L154 156L166 142L178 152", LineColor = Cloth, LineWidth = 5 },
            new Shape(Cloth, Circle(24, 116, 6)) { Ink = 3 },
            new Shape(Cloth, Circle(176, 116, 6)) { Ink = 3 }),

        new("Rowing Boat", 8, 194,
            new Spar((44, 132), (44, 66), Oak, 4),
            new Shape(Gold, Box(35, 66, 18, 24, 6)),
            new Mark(White, Box(40, 72, 6, 12, 3), 0.8),
            new Hull((20, 118), (184, 108), Red) { Sag = 12, Trim = Cloth, TrimWidth = 9, Planks = 1, Rake = 30 },
            new Spar((128, 112), (78, 178), Straw, 5),
            new Shape(Cloth, Circle(142, 144, 13)) { Lines = "M142 128V160M126 144H158", LineColor = Red, LineWidth = 7 },
            new Shape(Red, Circle(142, 144, 5)) { Ink = 3 },
            new Shape(Straw, (84, 162), (92, 168), (72, 184), (66, 178))),

        new("Dinghy", 16, 188,
            new Spar((92, 146), (92, 22), Oak, 5),
            new Sail(Gold, (98, 26, 10), (166, 122, -4), (98, 126)) { Stripe = Orange },
            new Spar((92, 126), (168, 122), Oak, 3),
            new Flag(90, 22, -28, Coral),
            new Hull((28, 130), (176, 122), Blue) { Sag = 8, Trim = White, Rake = 26 }),
    ];
}
