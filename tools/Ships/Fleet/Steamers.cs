/*
 * Describes five working ships as plain data, from a ferry to a freighter, for the shared parts to
 * draw. The array is built once, when the type is initialised, and holds no logic beyond calls to
 * the outline helpers Box and Smooth. General parts such as Funnel, Cabin and Hull carry the
 * common look, while Shape and Mark add what belongs to a single ship: cars, light beams, ice and
 * containers. Parts are placed by absolute picture coordinates and know nothing of each other, so
 * whatever stands on or against another part has to be moved together with it.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 26 to 30: coal, iron and brass bands.</summary>
public static class Steamers
{
    /// <summary>
    /// Later parts cover earlier ones: the Ferry's cars reach y 140 and the hull, level at 136,
    /// hides their lowest edge. Decks stack by arithmetic, as on the Icebreaker, where 124 - 30 =
    /// 94 and 94 - 28 = 66 are the Bottom of the next cabin. The Freighter's containers step 37
    /// across and 25 up, leaving gaps of 1. Lines and Mark paths are absolute too: the box at x 64
    /// has ribs at 73, 82 and 91, so shift both together. Tall is a share of the wall, hence 0.18
    /// on the 74 high cabin for windows of about 13.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Ferry", 2, 198,
            new Funnel(54, 82, 26, 40, Blue) { Steam = 15, Lean = 5 },
            new Cabin(116, 82, 46, 30, White) { Windows = 3, Roof = Blue, Lean = (0, 5), Tall = 0.5 },
            new Cabin(22, 110, 154, 28, White) { Windows = 7, Lean = (4, -4) },
            new Cabin(12, 142, 176, 34, Sky) { Lean = (4, -4) },
            new Shape(Red, Smooth((30, 140), (31, 128), (38, 118), (56, 118), (64, 128), (66, 140))) { Ink = 3.5 },
            new Shape(Gold, Smooth((76, 140), (77, 128), (84, 118), (102, 118), (110, 128), (112, 140))) { Ink = 3.5 },
            new Shape(Green, Smooth((122, 140), (123, 128), (130, 118), (148, 118), (156, 128), (158, 140))) { Ink = 3.5 },
            new Mark(Glass, Box(39, 122, 17, 7, 2)),
            new Mark(Glass, Box(85, 122, 17, 7, 2)),
            new Mark(Glass, Box(131, 122, 17, 7, 2)),
            new Hull((8, 136), (192, 136), Navy) { Sag = 0, Trim = Gold, Rake = 18, Tuck = 18 }),

        new("Paddle Steamer", 0, 200,
            new Spar((164, 130), (164, 40), Oak, 4),
            new Flag(164, 40, -28, Gold),
            new Spar((30, 130), (30, 46), Oak, 4),
            new Flag(30, 46, -24, Gold),
            new Funnel(96, 104, 28, 74, Red) { Lean = 4, Steam = 20 },
            new Cabin(44, 128, 108, 30, Cloth) { Windows = 6, Roof = Red },
            new Hull((6, 124), (194, 114), Coal) { Sag = 9, Trim = Gold, Rake = 16, Flare = -5, Boot = Red, BootTop = 158 },
            new Wheel(98, 146, 34, Red)),

        new("Lightship", 0, 200,
            new Mark(Lamp, "M108 34L190 10Q204 34 190 62Z", 0.6),
            new Mark(Lamp, "M92 34L10 10Q-4 34 10 62Z", 0.6),
            new Shape(Cloth, (86, 50), (114, 50), (124, 124), (76, 124)) { Ink = 5, Lines = "M70 66H130M70 100H130", LineColor = Red, LineWidth = 16 },
            new Shape(Lamp, Box(87, 22, 26, 26, 4)),
            new Shape(Red, (80, 24), (100, 4), (120, 24)),
            new Shape(Coal, Box(78, 46, 44, 8, 3)),
            new Cabin(28, 126, 46, 26, Cloth) { Windows = 3, Roof = Red },
            new Cabin(126, 124, 36, 24, Cloth) { Windows = 2, Roof = Red },
            new Hull((10, 122), (190, 110), Red) { Sag = 11, Trim = White, Rake = 18, Flare = 6 },
            new Emblem(Sign.Star, 60, 149, 20, Cloth),
            new Emblem(Sign.Anchor, 100, 149, 22, Cloth),
            new Emblem(Sign.Star, 140, 147, 20, Cloth)),

        new("Icebreaker", 0, 200,
            new Funnel(58, 96, 34, 48, Navy) { Steam = 18, Band = Orange, Lean = 5 },
            new Spar((120, 42), (120, 12), Cream, 4),
            new Shape(Orange, Box(104, 14, 32, 9, 4)) { Ink = 3.5 },
            new Cabin(32, 124, 124, 30, Cloth) { Windows = 6, Round = true },
            new Cabin(86, 94, 64, 28, Cloth) { Windows = 4, Lean = (0, 3) },
            new Cabin(94, 66, 50, 24, Orange) { Windows = 3, Roof = Navy, Lean = (0, 5), Tall = 0.5 },
            new Hull((6, 120), (192, 98), Orange) { Sag = 9, Trim = White, Rake = 44, Flare = 12, Boot = Navy, BootTop = 154 },
            new Emblem(Sign.Snow, 124, 137, 26, White),
            new Shape(Glass, (146, 172), (154, 146), (170, 138), (180, 150), (190, 148), (188, 170)) { Lines = "M154 148L168 156L180 150M168 156V174", LineColor = White }),

        new("Freighter", 0, 200,
            new Funnel(32, 62, 20, 30, Gold) { Steam = 10, Band = Navy },
            new Cabin(12, 132, 42, 74, White) { Windows = 2, Tall = 0.18 },
            new Cabin(8, 76, 52, 22, White) { Windows = 3, Roof = Navy, Tall = 0.5 },
            new Shape(Red, Box(64, 108, 36, 24, 2)) { Lines = "M73 112V128M82 112V128M91 112V128", LineWidth = 2 },
            new Shape(Gold, Box(101, 108, 36, 24, 2)) { Lines = "M110 112V128M119 112V128M128 112V128", LineWidth = 2 },
            new Shape(Blue, Box(138, 108, 36, 24, 2)) { Lines = "M147 112V128M156 112V128M165 112V128", LineWidth = 2 },
            new Shape(Green, Box(64, 83, 36, 24, 2)) { Lines = "M73 87V103M82 87V103M91 87V103", LineWidth = 2 },
            new Shape(Coral, Box(101, 83, 36, 24, 2)) { Lines = "M110 87V103M119 87V103M128 87V103", LineWidth = 2 },
            new Shape(Violet, Box(138, 83, 36, 24, 2)) { Lines = "M147 87V103M156 87V103M165 87V103", LineWidth = 2 },
            new Shape(Orange, Box(64, 58, 36, 24, 2)) { Lines = "M73 62V78M82 62V78M91 62V78", LineWidth = 2 },
            new Shape(Teal, Box(101, 58, 36, 24, 2)) { Lines = "M110 62V78M119 62V78M128 62V78", LineWidth = 2 },
            new Hull((4, 124), (198, 106), Navy) { Sag = 3, Trim = Gold, Rake = 24, Flare = 6, Boot = Red, BootTop = 156 },
            new Emblem(Sign.Anchor, 160, 136, 24, White)),
    ];
}
