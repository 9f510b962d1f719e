using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 36 to 40: deck chairs, pools and palm trees.</summary>
public static class Liners
{
    public static readonly Ship[] Ships =
    [
        new(new("Motor Yacht", "Yacht à moteur", "Motorjacht", "Yate a motor", "Моторная яхта"), 0, 200,
            new Spar((78, 60), (70, 34), Steel, 4),
            new Shape(White, (54, 60), (98, 60), (116, 82), (46, 82)) { Ink = 4.5 },
            new Shape(White, (32, 84), (124, 84), (158, 120), (24, 120)) { Ink = 5 },
            new Shape(Navy, (52, 92), (120, 92), (140, 110), (46, 110)) { Ink = 3.5 },
            new Shape(Coral, (4, 92), (28, 92), (28, 98), (4, 98)) { Ink = 3 },
            new Spar((14, 98), (14, 124), Steel, 3),
            new Hull((8, 122), (198, 108), White) { Sag = 5, Rake = 66, Flare = 6, Tuck = -4, Trim = Sky, TrimWidth = 5, Boot = Navy, BootTop = 158 },
            new Shape(Navy, (50, 136), (138, 133), (130, 147), (58, 147)) { Ink = 3 }),

        new(new("Explorer Yacht", "Yacht d'expédition", "Expeditionsjacht", "Yate explorador", "Яхта-исследователь"), 0, 200,
            new Spar((126, 38), (126, 10), Steel, 4),
            new Shape(White, Circle(126, 22, 11)) { Ink = 4 },
            new Shape(Gold, Smooth((18, 92), (30, 76), (52, 76), (62, 88), (54, 100), (30, 102))),
            new Shape(Glass, Smooth((46, 80), (58, 82), (60, 92), (46, 92))) { Ink = 3 },
            new Spar((24, 88), (4, 80), Gold, 4),
            new Spar((40, 76), (40, 66), Coal, 3),
            new Spar((10, 65), (70, 65), Coal, 2),
            new Cabin(8, 124, 62, 14, Teal),
            new Cabin(72, 124, 92, 32, White) { Windows = 5, Lean = (0, -4), Pane = Navy },
            new Cabin(80, 92, 72, 26, White) { Windows = 4, Lean = (4, -4), Pane = Navy },
            new Cabin(92, 64, 52, 24, White) { Windows = 3, Lean = (2, 4), Pane = Navy, Roof = Teal, Tall = 0.5 },
            new Hull((4, 122), (198, 94), Teal) { Sag = 7, Rake = 34, Flare = 8, Trim = White, Boot = Navy, BootTop = 158 },
            new Ports(PortKind.Hole, 6, (36, 146), (150, 142)) { Size = 11 }),

        new(new("Ocean Liner", "Paquebot", "Ozeandampfer", "Transatlántico", "Океанский лайнер"), 0, 200,
            new Spar((172, 110), (172, 40), Oak, 3),
            new Rope((172, 42), (198, 106)),
            new Funnel(50, 82, 26, 56, Orange) { Steam = 14, Lean = 8 },
            new Funnel(92, 82, 26, 56, Orange) { Steam = 14, Lean = 8 },
            new Funnel(134, 82, 26, 56, Orange) { Steam = 14, Lean = 8 },
            new Cabin(34, 98, 126, 20, White) { Windows = 9, Lean = (4, -4), Tall = 0.5 },
            new Cabin(22, 122, 148, 24, White) { Windows = 10, Lean = (4, -4), Tall = 0.5 },
            new Hull((4, 116), (198, 102), Coal) { Sag = 6, Trim = White, Rake = 16, Flare = -4, Tuck = 18, Boot = Red, BootTop = 156 },
            new Ports(PortKind.Hole, 10, (26, 142, -1), (172, 136)) { Size = 9 }),

        new(new("Cruise Ship", "Bateau de croisière", "Kreuzfahrtschiff", "Crucero", "Круизный лайнер"), 0, 200,
            new Funnel(46, 50, 28, 36, Blue) { Band = Gold, Cap = Gold, Lean = 10 },
            new Spar((78, 52, 20), (112, 30, -14), Pink, 7),
            new Spar((112, 30, 14), (134, 48, 0), Pink, 7),
            new Cabin(24, 66, 132, 18, White) { Windows = 8, Lean = (5, -3), Pane = Coral, Tall = 0.55 },
            new Cabin(18, 86, 148, 20, White) { Windows = 9, Lean = (4, -4), Pane = Gold, Tall = 0.55 },
            new Cabin(14, 106, 160, 20, White) { Windows = 10, Lean = (3, -4), Pane = Teal, Tall = 0.55 },
            new Cabin(10, 128, 172, 22, White) { Windows = 11, Lean = (3, -4), Pane = Blue, Tall = 0.55 },
            new Hull((6, 124), (198, 104), White) { Sag = 5, Trim = Blue, Rake = 32, Flare = 6, Boot = Blue, BootTop = 160 },
            new Emblem(Sign.Heart, 156, 142, 22, Coral),
            new Ports(PortKind.Hole, 8, (28, 146), (130, 145)) { Size = 9 }),

        new(new("Island Liner", "Île flottante", "Inselliner", "Isla flotante", "Плавучий остров"), 0, 200,
            new Shape(Glass, (74, 78, 24), (128, 78)) { Ink = 5, Lines = "M101 40V80M84 50Q88 66 86 80M118 50Q114 66 116 80", LineColor = White },
            new Spar((44, 90, 5), (36, 44), Walnut, 6),
            new Shape(Green, Smooth((36, 44), (20, 32), (4, 46), (10, 62), (22, 50))) { Ink = 4 },
            new Shape(Green, Smooth((36, 44), (52, 32), (68, 46), (62, 62), (52, 50))) { Ink = 4 },
            new Shape(Green, Smooth((36, 46), (26, 22), (40, 8), (52, 18), (44, 30))) { Ink = 4 },
            new Spar((158, 84, -5), (164, 46), Walnut, 6),
            new Shape(Green, Smooth((164, 46), (150, 34), (136, 46), (140, 60), (152, 52))) { Ink = 4 },
            new Shape(Green, Smooth((164, 46), (180, 34), (196, 46), (190, 62), (178, 52))) { Ink = 4 },
            new Shape(Green, Smooth((164, 48), (154, 24), (166, 12), (178, 20), (172, 32))) { Ink = 4 },
            new Shape(Straw, (14, 100, 7), (90, 80, 2), (186, 96), (186, 106), (14, 106)),
            new Cabin(14, 130, 168, 26, Cloth) { Windows = 9, Pane = Lamp, Tall = 0.55 },
            new Shape(Blue, Smooth((82, 106), (90, 92), (108, 88), (126, 92), (132, 106), (122, 132), (96, 132))) { Ink = 4, Lines = "M98 94V130M108 92V130M118 94V130", LineColor = White },
            new Hull((4, 126), (198, 114), Coral) { Sag = 5, Trim = Gold, Rake = 26, Flare = 6, Boot = Teal, BootTop = 158 },
            new Emblem(Sign.Sun, 160, 143, 22, Gold)),
    ];
}
