using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 26 to 30: coal, iron and brass bands.</summary>
public static class Steamers
{
    public static readonly Ship[] Ships =
    [
        new(new("Paddle Steamer", "Bateau à aubes", "Raddampfer", "Vapor de ruedas", "Колёсный пароход"), 0, 200,
            new Spar((164, 130), (164, 40), Oak, 4),
            new Flag(164, 40, -28, Gold),
            new Spar((30, 130), (30, 46), Oak, 4),
            new Flag(30, 46, -24, Gold),
            new Funnel(96, 104, 26, 84, Red) { Lean = 4, Steam = 22 },
            new Cabin(44, 128, 108, 30, Cloth) { Windows = 6, Roof = Red },
            new Hull((6, 124), (194, 114), Coal) { Sag = 9, Trim = Gold, Rake = 16, Flare = -5, Boot = Red, BootTop = 158 },
            new Wheel(98, 146, 34, Red)),

        new(new("Lightship", "Bateau-phare", "Feuerschiff", "Buque faro", "Плавучий маяк"), 0, 200,
            new Mark(Lamp, "M108 34L198 8V66Z", 0.6),
            new Mark(Lamp, "M92 34L2 8V66Z", 0.6),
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

        new(new("Icebreaker", "Brise-glace", "Eisbrecher", "Rompehielos", "Ледокол"), 0, 200,
            new Funnel(58, 96, 34, 48, Navy) { Steam = 18, Band = Orange, Lean = 5 },
            new Spar((120, 42), (120, 12), Cream, 4),
            new Shape(Orange, Box(104, 14, 32, 9, 4)) { Ink = 3.5 },
            new Cabin(32, 124, 124, 30, Cloth) { Windows = 6, Round = true },
            new Cabin(86, 94, 64, 28, Cloth) { Windows = 4, Lean = (0, 3) },
            new Cabin(94, 66, 50, 24, Orange) { Windows = 3, Roof = Navy, Lean = (0, 5), Tall = 0.5 },
            new Hull((6, 120), (192, 98), Orange) { Sag = 9, Trim = White, Rake = 44, Flare = 12, Boot = Navy, BootTop = 154 },
            new Shape(Glass, (152, 176), (158, 150), (174, 142), (184, 154), (198, 152), (199, 178)) { Lines = "M158 152L172 160L184 154M172 160V178", LineColor = White }),

        new(new("Freighter", "Cargo", "Frachter", "Carguero", "Сухогруз"), 0, 200,
            new Funnel(26, 62, 20, 30, Gold) { Steam = 12, Band = Navy },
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
            new Hull((4, 124), (198, 106), Navy) { Sag = 3, Trim = Gold, Rake = 24, Flare = 6, Boot = Red, BootTop = 156 }),

        new(new("Showboat", "Bateau-théâtre", "Showboot", "Barco teatro", "Плавучий театр"), 0, 200,
            new Funnel(112, 60, 14, 50, Coal) { Lean = 0, Cap = Gold, Band = Gold, Steam = 13 },
            new Funnel(148, 60, 14, 50, Coal) { Lean = 0, Cap = Gold, Band = Gold, Steam = 13 },
            new Cabin(78, 66, 50, 24, Pink) { Windows = 3, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Cabin(56, 98, 120, 26, Cloth) { Windows = 7, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Cabin(50, 132, 134, 28, Cloth) { Windows = 8, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Hull((40, 132), (196, 128), Red) { Sag = 3, Trim = Gold, Rake = 26 },
            new Emblem(Sign.Star, 74, 154, 14, Gold),
            new Emblem(Sign.Star, 108, 154, 14, Gold),
            new Emblem(Sign.Star, 142, 154, 14, Gold),
            new Wheel(38, 136, 36, Red)),
    ];
}
