/*
 * Stores five working and pleasure boats in one static array, each given as a name, two numbers
 * and a run of parts. Options inside braces are set after the part's constructor returns, and an
 * option that is left out keeps whatever the part starts with; the Trawler's net, for instance,
 * sets Lines and LineWidth but no LineColor. Outlines come from helpers such as Box and Smooth,
 * from bare point lists or, for the Fireboat's water jets, from literal path strings that start
 * with M and close with Z.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 11 to 15: small, loud and useful.</summary>
public static class HarbourBoats
{
    /// <summary>
    /// Shared points hold the boats together and must be edited in step. The Trawler's two legs
    /// meet at (48, 48), and both boom and rope start at (48, 50). A cabin's second number works as
    /// its base and the fourth as its height: the Tug's lower cabin has 126 and 34, so its top is
    /// 126 - 34 = 92, the base of the upper one. The Fireboat's jets pair a wide Blue shape with a
    /// narrower Sky one, which would be lost beneath the blue if listed first. The Steam Launch's
    /// posts end at y 88, tucked behind the awning that hangs to 92.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Steam Launch", 6, 196,
            new Funnel(122, 134, 17, 78, Gold) { Lean = 0, Steam = 20, Band = Red, Cap = Walnut },
            new Spar((34, 132), (34, 88), Gold, 3),
            new Spar((98, 132), (98, 88), Gold, 3),
            new Shape(Cloth, (26, 74, 5), (104, 74), (108, 92, -4), (95, 92, -4), (82, 92, -4), (68, 92, -4), (54, 92, -4), (40, 92, -4), (24, 92)) { Lines = "M45 70V96M68 70V96M90 70V96", LineColor = Red, LineWidth = 11 },
            new Cabin(136, 134, 22, 18, Wood) { Windows = 1 },
            new Hull((14, 126), (188, 120), Oak) { Sag = 7, Trim = Cloth, Rake = 8, Flare = -3, Boot = Forest, BootTop = 159 }),

        new("Tug", 6, 196,
            new Funnel(62, 124, 34, 62, Red) { Lean = 4, Steam = 22, Band = Gold },
            new Cabin(88, 126, 62, 34, Cloth) { Windows = 3, Round = true },
            new Cabin(98, 92, 42, 36, Gold) { Windows = 2, Roof = Red, Tall = 0.5, Lean = (0, 4) },
            new Hull((18, 130), (188, 104), Coal) { Sag = 12, Trim = Red, TrimWidth = 11, Rake = 14, Flare = 9, Tuck = 14 },
            new Ports(PortKind.Hole, 4, (44, 153, -1), (146, 147)) { Size = 19 }),

        new("Trawler", 4, 198,
            new Spar((30, 132), (48, 48), Gold, 5),
            new Spar((66, 132), (48, 48), Gold, 5),
            new Spar((48, 50), (98, 34), Gold, 5),
            new Rope((48, 50), (14, 122)),
            new Shape(Orange, Smooth((66, 62), (86, 62), (94, 96), (76, 114), (58, 96))) { Lines = "M54 72L96 106M54 90L80 118M70 56L98 82M98 68L58 108M86 56L54 88M100 86L72 116", LineWidth = 2.5 },
            new Spar((78, 64), (80, 40), Coal, 3),
            new Cabin(110, 124, 54, 26, White) { Windows = 3, Round = true },
            new Cabin(116, 98, 42, 32, White) { Windows = 2, Roof = Green, Tall = 0.5 },
            new Spar((130, 60), (130, 26), Cream, 4),
            new Flag(130, 26, -24, Red),
            new Hull((10, 130), (194, 98), Green) { Sag = 12, Trim = White, Rake = 26, Flare = 7, Boot = Red, BootTop = 158 },
            new Emblem(Sign.Fish, 154, 136, 30, White)),

        new("Fireboat", 4, 198,
            new Mark(Blue, "M150 84Q174 12 196 78L187 84Q172 42 160 86Z"),
            new Mark(Sky, "M153 82Q174 22 190 78Q174 34 158 84Z"),
            new Mark(Blue, "M58 92Q32 6 4 84L14 90Q34 36 48 94Z"),
            new Mark(Sky, "M55 90Q32 16 10 84Q32 28 50 92Z"),
            new Shape(Gold, (44, 122), (48, 88), (60, 84), (66, 122)),
            new Cabin(68, 124, 66, 30, Red) { Windows = 3 },
            new Cabin(78, 94, 46, 32, White) { Windows = 2, Roof = Red, Tall = 0.5, Lean = (0, 4) },
            new Spar((96, 56), (96, 30), Cream, 4),
            new Shape(Sky, Circle(96, 28, 8)),
            new Shape(Gold, (142, 118), (148, 82), (160, 86), (160, 118)),
            new Hull((10, 124), (192, 108), Red) { Sag = 8, Trim = White, TrimWidth = 9, Rake = 30, Flare = 6 },
            new Mark(Gold, Box(24, 152, 150, 6))),

        new("Motor Yacht", 0, 200,
            new Spar((78, 60), (70, 34), Steel, 4),
            new Shape(White, (54, 60), (98, 60), (116, 82), (46, 82)) { Ink = 4.5 },
            new Shape(White, (32, 84), (124, 84), (158, 120), (24, 120)) { Ink = 5 },
            new Shape(Navy, (52, 92), (120, 92), (140, 110), (46, 110)) { Ink = 3.5 },
            new Shape(Coral, (4, 92), (28, 92), (28, 98), (4, 98)) { Ink = 3 },
            new Spar((14, 98), (14, 124), Steel, 3),
            new Hull((8, 122), (198, 108), White) { Sag = 5, Rake = 66, Flare = 6, Tuck = 8, Trim = Sky, TrimWidth = 5, Boot = Navy, BootTop = 158 },
            new Shape(Navy, (50, 136), (138, 133), (130, 147), (58, 147)) { Ink = 3 }),
    ];
}
