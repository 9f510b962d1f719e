/*
 * Draws five fanciful ships as static data: a swan, an ice ship, a dragon, an airship and a
 * crowned flagship. Hull, Spar and Ports supply the ordinary pieces, while necks, wings and ice
 * facets are freehand Shapes with their own point lists. The Ice Ship has no Hull and takes its
 * body from a Blue Shape instead. Ink plays two roles: left of an equals sign in braces it is an
 * option of the part, while as the first argument of a Mark it is a colour from the static
 * imports. Order decides what covers what, so eyes come after the head.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 46 to 50: ships that sailors only tell of.</summary>
public static class Legends
{
    /// <summary>
    /// Detail lines repeat the corners of their shape, so the two must change together. The Dragon
    /// Ship's first wing has tips at (84, 12), (40, 22) and (6, 60), and its ribs end at 84 14, 40
    /// 24 and 8 62, just inside them. The Ice Ship's body line passes through the top corners
    /// themselves. The Sky Ship's envelope is mirrored about x 100, so a point at x pairs with 200
    /// - x, as 36 does with 164. The Flagship lists its rigs at x 42, 158 and then 100, which lets
    /// the large middle sail overlap its neighbours; the gold crown is centred on that mast.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Swan Ship", 0, 200,
            new Spar((78, 130), (78, 12), Gold, 4),
            new Sail(Pink, (88, 12, 14), (132, 76, -4), (88, 88)),
            new Emblem(Sign.Heart, 104, 62, 24, White),
            new Shape(White, Smooth((20, 150), (2, 96), (12, 44), (30, 66), (44, 40), (56, 70), (74, 56), (92, 100), (110, 140), (70, 162))) { Ink = 5, Lines = "M18 62Q18 108 40 136M46 60Q44 104 66 134M72 76Q76 110 94 136", LineColor = Sky, LineWidth = 5 },
            new Shape(White, Smooth((116, 150), (150, 134), (160, 112), (144, 92), (138, 62), (154, 38), (178, 40), (186, 58), (176, 68), (164, 62), (160, 76), (180, 104), (180, 138), (160, 164))) { Ink = 5 },
            new Shape(Orange, (182, 48), (199, 62, 3), (180, 66)) { Ink = 4 },
            new Mark(Ink, Circle(171, 53, 4)),
            new Shape(Gold, (152, 40), (146, 16), (157, 26), (165, 10), (171, 26), (182, 20), (176, 42)) { Ink = 4 },
            new Hull((10, 134), (188, 128), White) { Sag = 12, Trim = Gold, TrimWidth = 9, Rake = 20, Flare = 8, Tuck = 18 },
            new Ports(PortKind.Lamp, 5, (52, 162), (144, 160)) { Size = 11 }),

        new("Ice Ship", 0, 200,
            new Spar((60, 130), (60, 14), White, 4),
            new Spar((122, 130), (122, 6), White, 4),
            new Shape(Glass, (54, 18), (54, 108), (8, 116), (24, 62)) { Ink = 4.5, Lines = "M54 44L24 62L54 84L8 116", LineColor = White },
            new Shape("#8FB8FF", (116, 10), (116, 112), (70, 118), (80, 56)) { Ink = 4.5, Lines = "M116 40L80 56L116 82L70 118", LineColor = White },
            new Shape(Glass, (130, 16), (162, 60), (186, 104), (130, 112)) { Ink = 4.5, Lines = "M130 44L162 60L130 82L186 104", LineColor = White },
            new Shape(Glass, (6, 134), (2, 96), (18, 110), (28, 84), (42, 110), (56, 98), (60, 134)) { Ink = 4.5 },
            new Shape(Blue, (2, 122), (56, 130), (104, 124), (152, 128), (199, 92), (186, 144), (164, 181), (24, 181)) { Ink = 5, Lines = "M2 122L34 150L56 130L78 154L104 124L130 154L152 128L166 150L199 92M34 150L28 181M78 154L72 181M130 154L126 181", LineColor = Glass, LineWidth = 4 },
            new Emblem(Sign.Snow, 103, 152, 26, White),
            new Emblem(Sign.Snow, 150, 88, 20, White)),

        new("Dragon Ship", 0, 200,
            new Shape(Orange, (98, 120), (84, 12, -14), (54, 30), (40, 22, -12), (22, 58), (6, 60, -10), (14, 120)) { Ink = 5, Lines = "M96 122L84 14M94 122L40 24M90 124L8 62", LineColor = Wine, LineWidth = 6 },
            new Shape(Gold, (104, 122), (100, 34, -10), (124, 46), (138, 44, -8), (140, 76), (150, 84, -8), (140, 124)) { Ink = 5, Lines = "M106 122L101 36M108 122L138 46M112 124L150 86", LineColor = Wine, LineWidth = 5 },
            new Shape(Red, Smooth((130, 150), (152, 118), (146, 84), (154, 54), (174, 44), (196, 62), (196, 74), (176, 80), (182, 116), (166, 160))) { Ink = 5, Lines = "M158 142Q172 112 166 84", LineColor = Gold, LineWidth = 7 },
            new Shape(Gold, (156, 54), (140, 30), (166, 44)) { Ink = 4 },
            new Shape(Gold, (168, 46), (164, 20), (180, 46)) { Ink = 4 },
            new Mark(Lamp, Circle(176, 58, 5.5)),
            new Mark(Ink, Circle(178, 58, 3)),
            new Shape(Red, Smooth((40, 150), (10, 134), (4, 108), (18, 92), (24, 112), (56, 132))) { Ink = 5 },
            new Hull((10, 128), (180, 124), Red) { Sag = 10, Trim = Gold, TrimWidth = 10, Rake = 14, Tuck = 16, Flare = 8 },
            new Ports(PortKind.Shield, 6, (38, 154, -1), (150, 152)) { Size = 15, Color = Gold, Second = Orange }),

        new("Sky Ship", 4, 196,
            new Rope((40, 60), (40, 130)),
            new Rope((82, 80), (76, 130)),
            new Rope((118, 80), (124, 130)),
            new Rope((160, 60), (160, 130)),
            new Shape(Coral, Smooth((4, 44), (30, 16), (100, 4), (170, 16), (196, 44), (170, 72), (100, 84), (30, 72))) { Ink = 5 },
            new Mark(Cloth, Closed((72, 7, -8), (72, 81), (36, 74, 14), (36, 14))),
            new Mark(Cloth, Closed((128, 7, 8), (164, 14, 14), (164, 74), (128, 81, -8))),
            new Mark(White, Ellipse(84, 22, 44, 7), 0.5),
            new Emblem(Sign.Star, 100, 46, 38, Gold),
            new Shape(Teal, (0, 24), (22, 36), (22, 52), (0, 66)) { Ink = 4.5 },
            new Cabin(58, 132, 66, 28, Cloth) { Windows = 4, Pane = Lamp, Roof = Teal, Tall = 0.5 },
            new Wheel(24, 134, 17, Gold),
            new Hull((24, 122), (184, 112), Oak) { Sag = 8, Trim = Teal, TrimWidth = 10, Rake = 30, Flare = 8, Tuck = 20 },
            new Ports(PortKind.Hole, 5, (60, 152), (140, 149)) { Size = 13 }),

        new("Flagship", 0, 200,
            new Spar((164, 112), (196, 76), Gold, 5),
            new SquareRig(42, 22, 84, 54, 1, Blue) { Sign = Sign.Star, SignColor = Gold, MastColor = Gold },
            new SquareRig(158, 20, 102, 58, 1, Blue) { Sign = Sign.Star, SignColor = Gold, MastColor = Gold },
            new SquareRig(100, 18, 110, 80, 2, White) { Taper = 0.74, Sign = Sign.Crown, SignColor = Red, MastColor = Gold },
            new Shape(Gold, (82, -6), (91, 3), (100, -9), (109, 3), (118, -6), (114, 15), (86, 15)) { Ink = 4 },
            new Mark(Red, Circle(100, 8, 3.2)),
            new Flag(42, 3, 32, Red) { Forked = true },
            new Flag(158, 1, 32, Red) { Forked = true },
            new Cabin(10, 92, 38, 24, Cloth) { Windows = 2, Pane = Lamp, Lean = (-4, 2), Roof = Gold, Tall = 0.5 },
            new Cabin(6, 126, 58, 32, Cloth) { Windows = 3, Pane = Lamp, Roof = Gold, Tall = 0.45 },
            new Hull((2, 112), (194, 98), Red) { Sag = 11, Trim = Gold, TrimWidth = 12, Rake = 18 },
            new Mark(Cloth, Closed((5, 128, -10), (191, 118), (187, 138, 8), (9, 146))),
            new Ports(PortKind.Gun, 8, (22, 140, -5), (170, 131)) { Size = 12 },
            new Ports(PortKind.Lamp, 7, (30, 158, -2), (160, 154)) { Size = 10 },
            new Shape(Gold, Star(184, 104, 17)) { Ink = 4.5 }),
    ];
}
