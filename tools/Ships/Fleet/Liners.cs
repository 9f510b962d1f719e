/*
 * Sets out five passenger ships as data in one static array, most of them built by stacking long
 * cabins above a hull. A part's place in the list decides what it hides: funnels come before the
 * decks they rise from, and decks before the hull. The same kind of part can therefore play
 * different roles, as with Wheel, which is last in the Showboat and lies over the hull, but second
 * in the Cruise Ship, where the decks cover its foot. Colours and outline helpers are reached by
 * bare name through the static usings, and the whole array is evaluated once at class
 * initialisation.
 */
using Varnok.Ships.Parts;
using static Varnok.Ships.Drawing.Outline;
using static Varnok.Ships.Drawing.Paint;

namespace Varnok.Ships.Fleet;

/// <summary>Levels 36 to 40: deck chairs, pools and palm trees.</summary>
public static class Liners
{
    /// <summary>
    /// Decks stack by arithmetic, with a cabin's second number as its base and the fourth as its
    /// height. In the Cruise Ship 128 - 22 = 106, 106 - 20 = 86 and 86 - 20 = 66, each result being
    /// the base of the deck above, so changing one height means shifting the decks over it. Ocean
    /// Liner funnels stand at y 82 while the upper deck's top is 98 - 20 = 78, which leaves 4 units
    /// hidden behind the deck. The Island Liner's palm fronds start at or within 2 units of their
    /// trunk's top, (36, 44) and (164, 46), so a moved trunk needs its three fronds moved too.
    /// </summary>
    public static readonly Ship[] Ships =
    [
        new("Showboat", 0, 200,
            new Funnel(112, 60, 15, 44, Coal) { Lean = 0, Cap = Gold, Band = Gold, Steam = 11 },
            new Funnel(148, 72, 15, 56, Coal) { Lean = 0, Cap = Gold, Band = Gold, Steam = 11 },
            new Cabin(78, 66, 50, 24, Pink) { Windows = 3, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Cabin(56, 98, 120, 26, Cloth) { Windows = 7, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Cabin(50, 132, 134, 28, Cloth) { Windows = 8, Roof = Red, Pane = Lamp, Tall = 0.5 },
            new Hull((40, 132), (196, 128), Red) { Sag = 3, Trim = Gold, Rake = 26 },
            new Emblem(Sign.Star, 74, 154, 14, Gold),
            new Emblem(Sign.Star, 108, 154, 14, Gold),
            new Emblem(Sign.Star, 142, 154, 14, Gold),
            new Wheel(38, 136, 36, Red)),

        new("Explorer Yacht", 0, 200,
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

        new("Ocean Liner", 0, 200,
            new Spar((172, 110), (172, 40), Oak, 3),
            new Rope((172, 42), (198, 106)),
            new Funnel(50, 82, 26, 56, Orange) { Steam = 14, Lean = 8 },
            new Funnel(92, 82, 26, 56, Orange) { Steam = 14, Lean = 8 },
            new Funnel(134, 82, 26, 56, Orange) { Steam = 14, Lean = 8 },
            new Cabin(34, 98, 126, 20, White) { Windows = 9, Lean = (4, -4), Tall = 0.5 },
            new Cabin(22, 122, 148, 24, White) { Windows = 10, Lean = (4, -4), Tall = 0.5 },
            new Hull((4, 116), (198, 102), Coal) { Sag = 6, Trim = White, Rake = 16, Flare = -4, Tuck = 18, Boot = Red, BootTop = 156 },
            new Ports(PortKind.Hole, 10, (26, 142, -1), (172, 136)) { Size = 9 }),

        new("Cruise Ship", 0, 200,
            new Funnel(46, 50, 28, 36, Blue) { Band = Gold, Cap = Gold, Lean = 10 },
            new Wheel(108, 24, 28, Pink),
            new Cabin(24, 66, 132, 18, White) { Windows = 8, Lean = (5, -3), Pane = Coral, Tall = 0.55 },
            new Cabin(18, 86, 148, 20, White) { Windows = 9, Lean = (4, -4), Pane = Gold, Tall = 0.55 },
            new Cabin(14, 106, 160, 20, White) { Windows = 10, Lean = (3, -4), Pane = Teal, Tall = 0.55 },
            new Cabin(10, 128, 172, 22, White) { Windows = 11, Lean = (3, -4), Pane = Blue, Tall = 0.55 },
            new Hull((6, 124), (198, 104), White) { Sag = 5, Trim = Blue, Rake = 32, Flare = 6, Boot = Blue, BootTop = 160 },
            new Emblem(Sign.Heart, 156, 142, 22, Coral),
            new Ports(PortKind.Hole, 8, (28, 146), (130, 145)) { Size = 9 }),

        new("Island Liner", 0, 200,
            new Spar((44, 90, 5), (36, 44), Walnut, 6),
            new Shape(Green, Smooth((36, 44), (20, 32), (4, 46), (10, 62), (22, 50))) { Ink = 4 },
            new Shape(Green, Smooth((36, 44), (52, 32), (68, 46), (62, 62), (52, 50))) { Ink = 4 },
            new Shape(Green, Smooth((36, 46), (26, 22), (40, 8), (52, 18), (44, 30))) { Ink = 4 },
            new Spar((158, 84, -5), (164, 46), Walnut, 6),
            new Shape(Green, Smooth((164, 46), (150, 34), (136, 46), (140, 60), (152, 52))) { Ink = 4 },
            new Shape(Green, Smooth((164, 46), (180, 34), (196, 46), (190, 62), (178, 52))) { Ink = 4 },
            new Shape(Green, Smooth((164, 48), (154, 24), (166, 12), (178, 20), (172, 32))) { Ink = 4 },
            new Shape(Straw, (14, 100, 7), (90, 80, 2), (186, 96), (186, 106), (14, 106)),
            new Shape(Glass, (58, 98, 40), (142, 98)) { Ink = 5, Lines = "M100 54V98M76 66Q80 82 78 98M124 66Q120 82 122 98", LineColor = White },
            new Flag(100, 34, 30, Coral) { Pole = 56 },
            new Cabin(14, 130, 168, 26, Cloth) { Windows = 9, Pane = Lamp, Tall = 0.55 },
            new Hull((4, 126), (198, 114), Coral) { Sag = 5, Trim = Gold, Rake = 26, Flare = 6, Boot = Teal, BootTop = 158 },
            new Emblem(Sign.Sun, 160, 143, 22, Gold)),
    ];
}
