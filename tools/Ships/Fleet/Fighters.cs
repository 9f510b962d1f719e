/*
 * Defines five ships, from a submarine-like explorer to an aircraft carrier, as ordered lists of
 * parts in one static array. There is no logic beyond constructor and helper calls, which run a
 * single time when the class is initialised; Light(Steel) is worked out then too, and its result
 * goes to the Ironclad's line. Readonly protects the array reference but not its elements, so
 * readers share one array and must leave it unchanged. Where a Hull is used, cabins and turrets
 * come before it, so that it covers their lower edges.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 41 to 45: the steel fleet that keeps the bay safe.</summary>
public static class Fighters
{
    /// <summary>
    /// Gun barrels are Spars listed ahead of the turret that hides their inner end: one Battleship
    /// barrel starts at (140, 88), inside the turret spanning x 114 to 152 and y 80 to 102. Swap
    /// the two and the barrel would lie across the turret. The Explorer's single port passes (97,
    /// 84) twice, because a row of one has no separate start and end. The Carrier's deck dashes
    /// start at x 14, 48, 82, 116 and 150, 34 apart and 20 long, and climb from y 107 to 96 with
    /// the sloping deck, so a new slope needs new dashes.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Deep-Sea Explorer", 0, 200,
            new Spar((84, 62), (84, 18), Gold, 6),
            new Spar((84, 18), (106, 18), Gold, 6),
            new Flag(112, 30, 28, Red) { Pole = 62 },
            new Shape(Gold, (34, 122), (40, 86), (56, 108), (64, 78), (78, 106), (120, 106), (138, 82), (146, 108), (164, 96), (168, 124)),
            new Shape(Oak, (68, 60), (124, 60), (134, 112), (60, 112)) { Ink = 5, Lines = "M60 104H134", LineColor = Gold, LineWidth = 5 },
            new Shape(Gold, Box(62, 54, 68, 11, 5)),
            new Shape(Red, (2, 84), (24, 92), (46, 132), (8, 142)) { Ink = 5 },
            new Shape(Teal, Smooth((6, 146), (40, 116), (100, 106), (160, 112), (198, 142), (172, 176), (30, 176))) { Ink = 5, Lines = "M4 160H196", LineColor = Gold, LineWidth = 8 },
            new Shape(Gold, Circle(158, 136, 21)),
            new Shape(Lamp, Circle(158, 136, 13)) { Ink = 3.5 },
            new Mark(White, Circle(153, 131, 4.5)),
            new Ports(PortKind.Hole, 4, (42, 138), (120, 136)) { Size = 18 },
            new Ports(PortKind.Hole, 1, (97, 84), (97, 84)) { Size = 22 }),

        new("Ironclad", 0, 200,
            new Funnel(72, 84, 26, 60, Gold) { Steam = 16, Lean = 0, Band = Red },
            new Funnel(112, 84, 26, 60, Gold) { Steam = 16, Lean = 0, Band = Red },
            new Flag(26, 46, -28, Red) { Pole = 120 },
            new Spar((166, 112), (196, 106), Coal, 7),
            new Shape(Steel, (14, 136), (44, 82), (142, 82), (180, 136)) { Ink = 5, Lines = "M20 98H180", LineColor = Light(Steel), LineWidth = 4 },
            new Ports(PortKind.Gun, 4, (56, 118), (134, 118)) { Size = 19, Color = Gold },
            new Shape(Gold, (160, 136), (200, 152), (160, 172)),
            new Hull((4, 130), (184, 130), Wine) { Sag = 0, Trim = Gold, TrimWidth = 9, Rake = 8, Flare = 4, Tuck = 12 },
            new Emblem(Sign.Star, 40, 152, 14, Gold),
            new Emblem(Sign.Star, 76, 152, 14, Gold),
            new Emblem(Sign.Star, 112, 152, 14, Gold),
            new Emblem(Sign.Star, 148, 152, 14, Gold)),

        new("Destroyer", 0, 200,
            new Spar((92, 60), (92, 8), Steel, 4),
            new Spar((78, 24), (106, 24), Steel, 3),
            new Flag(92, 8, -26, Blue),
            new Funnel(58, 100, 24, 44, Grey) { Steam = 14, Band = Blue, Lean = 6 },
            new Cabin(74, 92, 46, 42, Grey) { Lean = (2, -4), Windows = 3, Tall = 0.28 },
            new Cabin(36, 124, 100, 28, Grey) { Windows = 5, Lean = (4, -6), Round = true },
            new Spar((150, 100), (186, 88), Steel, 5),
            new Shape(Grey, (128, 120), (134, 94), (156, 94), (162, 120)) { Ink = 4.5 },
            new Spar((24, 106), (2, 96), Steel, 4),
            new Shape(Grey, (14, 122), (18, 100), (32, 100), (38, 122)) { Ink = 4.5 },
            new Hull((4, 126), (199, 102), Blue) { Sag = 6, Rake = 40, Flare = 5, Trim = White, Boot = Navy, BootTop = 158 },
            new Emblem(Sign.Anchor, 158, 140, 20, White)),

        new("Battleship", 0, 200,
            new Spar((96, 40), (96, 6), Coal, 4),
            new Flag(96, 4, -30, Gold),
            new Funnel(62, 84, 26, 42, Steel) { Steam = 14, Band = Red, Lean = 4 },
            new Cabin(80, 52, 34, 18, Steel) { Windows = 2, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Cabin(76, 78, 44, 24, Steel) { Windows = 3, Roof = Red, Pane = Lamp, Tall = 0.45 },
            new Cabin(44, 104, 88, 24, Steel) { Windows = 5, Pane = Lamp, Tall = 0.45 },
            new Spar((140, 88), (178, 72), Coal, 6),
            new Shape(Steel, (114, 102), (118, 80), (146, 80), (152, 102)) { Ink = 4.5 },
            new Spar((168, 110), (197, 98), Coal, 6),
            new Shape(Steel, (146, 124), (150, 100), (174, 100), (182, 124)) { Ink = 4.5 },
            new Spar((24, 102), (2, 86), Coal, 6),
            new Shape(Steel, (12, 124), (16, 98), (40, 98), (46, 124)) { Ink = 4.5 },
            new Cabin(20, 128, 146, 24, Grey) { Windows = 8, Round = true, Lean = (4, -4) },
            new Hull((2, 124), (199, 116), Coal) { Sag = 4, Rake = 20, Flare = -4, Trim = Red, Boot = Wine, BootTop = 157 },
            new Emblem(Sign.Star, 164, 143, 18, Gold),
            new Ports(PortKind.Hole, 6, (32, 146), (138, 145)) { Size = 9 }),

        new("Aircraft Carrier", 0, 200,
            new Spar((104, 40), (104, 8), Steel, 4),
            new Flag(104, 6, -28, Red),
            new Cabin(84, 62, 42, 26, Grey) { Windows = 3, Roof = Coral, Tall = 0.45 },
            new Cabin(76, 98, 60, 36, Grey) { Windows = 4, Tall = 0.35 },
            new Shape(Red, (10, 70), (24, 70), (30, 84), (62, 84, 5), (66, 94, 3), (20, 94)) { Ink = 4 },
            new Mark(Glass, Box(48, 85, 10, 4, 2)),
            new Shape(Gold, (142, 62), (154, 62), (160, 76), (190, 76, 5), (194, 86, 3), (150, 86)) { Ink = 4 },
            new Mark(Glass, Box(176, 77, 10, 4, 2)),
            new Shape(Coal, (0, 98), (200, 86), (196, 104), (170, 116), (4, 116)) { Ink = 5, Lines = "M14 107L34 106M48 105L68 104M82 103L102 102M116 101L136 100M150 98L170 96", LineColor = Gold, LineWidth = 4 },
            new Hull((10, 114), (182, 110), Steel) { Sag = 0, Rake = 20, Flare = 6, Tuck = 12, Trim = Grey, Boot = Red, BootTop = 158 },
            new Ports(PortKind.Lamp, 6, (34, 140), (150, 138)) { Size = 14 }),
    ];
}
