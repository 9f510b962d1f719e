/*
 * Describes each epoch's world as a chain of calls on a Scenery, and beside them the moving pieces
 * as separate small drawings. The chain is the painting order: the sky comes first, pale distant
 * things follow, and near things with outlines go over them. A world is held as a function that
 * starts a new Scenery when called, so Program can draw it once for the full background and twice
 * more for its round pictures. A moving piece instead paints on a Scenery that the caller makes in
 * the listed size, with its origin shifted to the listed foot.
 */
using static Varnok.Creatures.Places.Growth;

namespace Varnok.Creatures.Places;

/// <summary>The worlds of the epochs. Each has its own light: morning in the water, noon in the wood, glow, night, afternoon, space.</summary>
public static class Worlds
{
    /// <summary>
    /// Beams, hills and motes spread over this width by themselves: five hills get a step of 1920 /
    /// 5 = 384. The places given to At, Far and Glow are plain numbers in the same units and don't
    /// follow a change here, so a new width means going through them by hand. The same holds for
    /// the middles of the round pictures: the one of ember, 960, is exactly half the width.
    /// </summary>
    public const int Width = 1920;
    /// <summary>
    /// Heights count downwards from the upper edge, so a crest at 900 leaves 180 for the ground
    /// below it. Motes take fractions instead: 0.1 to 0.8 means 108 to 864. The wide stems in fern
    /// are written out to 1080, and would end too early in a taller picture.
    /// </summary>
    public const int Height = 1080;

    /// <summary>A world, and the middle of the part that stands for it in a small round picture.</summary>
    public static readonly (string Name, double X, double Y, Func<Scenery> Draw)[] All =
    [
        ("tide", 300, 700, static () => New(3).Sky("#FFF0C4", "#A6E9DD", "#55C6D6", "#2E93BE").Glow(1300, 0, 820, "#FFFBE0").Beams("#FFFFFF", 0.17)
            .Hills("#63BBCB", 700, 60, 5).Far(1080, 800, 0.8, Rock("#58AFC4", "#6CC3CE")).Hills("#3D9DBD", 800, 40, 6)
            .Far(700, 880, 0.7, Coral("#7FA9CF")).Far(1240, 880, 0.8, Coral("#7FA9CF")).Far(980, 890, 0.6, Brain("#74A4CB"))
            .Hills("#F4DCA0", 900, 18, 6, 7)
            .At(236, 900, 1.25, Coral("#FF7F6B")).At(420, 920, 0.95, Sponge("#B58BF0")).At(110, 950, 0.9, Brain("#FFB44D"))
            .At(1700, 900, 1.35, Rock("#7E9CB5", "#5FC9A8")).At(1520, 912, 0.95, Coral("#FF9CC2")).At(1810, 760, 0.75, Sponge("#FFC83D")).At(1400, 950, 0.7, Brain("#4FC4B4"))
            .At(600, 968, 0.8, Starfish).At(1300, 990, 0.8, Shell).Motes("#FFFFFF", 24, 0.1, 0.8, 8, 0.4)),
        ("fern", 1640, 720, static () => New(5).Sky("#F4FBB8", "#BCE78A", "#7CC873", "#4A9A66").Glow(480, 40, 800, "#FFFDD0").Beams("#FFFBCB", 0.22, 6)
            .Fill("M420 -10Q440 500 400 1080H500Q470 500 486 -10ZM760 -10Q740 500 770 1080H850Q820 500 830 -10ZM1180 -10Q1200 500 1170 1080H1270Q1236 500 1250 -10ZM1440 -10Q1450 500 1420 1080H1490Q1476 500 1484 -10Z", "#5FAE6C", 0.5)
            .Hills("#74C06B", 760, 50, 5).Far(640, 850, 0.9, Bush("#63B566")).Far(1160, 850, 1, Bush("#63B566")).Hills("#57AE5C", 860, 26, 6)
            .At(30, 960, 1, Trunk).At(1900, 960, 0.9, Trunk).Hills("#6CC35A", 900, 20, 5, 7)
            .At(330, 930, 0.85, Bush("#3F9E58")).At(1540, 930, 1.05, Mushroom("#F0604D")).At(1664, 950, 0.7, Mushroom("#F0604D")).At(1400, 950, 0.7, Bush("#3F9E58"))
            .At(480, 950, 0.75, Mushroom("#FFB44D")).Motes("#FFF6A0", 22, 0.15, 0.75, 6, 0.7)),
        ("ember", 960, 560, static () => New(8).Sky("#6B3F6E", "#C2596A", "#FF9A5C", "#FFD07A").Glow(960, 470, 700, "#FFE9A0")
            .Hills("#C9646A", 730, 50, 5).Far(960, 810, 1, Volcano).Hills("#7E4263", 840, 34, 5)
            .Hills("#54304F", 920, 18, 6, 7).Fill("M640 986C720 960 760 976 840 966S1080 980 1180 968 1300 984 1290 1004C1200 1030 1120 1014 1020 1026S760 1030 690 1018 620 1004 640 986Z", "#FF8A3D").Fill("M720 992C800 976 900 992 1000 984S1180 986 1210 996C1100 1012 840 1014 720 992Z", "#FFE27A")
            .At(250, 930, 1.2, Boulder).At(1660, 930, 1.35, Boulder).At(470, 946, 1, Fireflower).At(1440, 950, 1.1, Fireflower).At(1370, 966, 0.75, Fireflower).At(90, 950, 0.9, Fireflower)
            .Motes("#FFE27A", 34, 0.1, 0.85, 5, 0.8)),
        ("frost", 1640, 850, static () => New(11).Sky("#233A7A", "#3C6DB0", "#76B4DC", "#C9EBF5").Motes("#FFFFFF", 60, 0, 0.5, 3.5, 0.9).Glow(520, 210, 330, "#FFF6D0", 0.55).Body(Varnok.Ships.Drawing.Outline.Circle(520, 210, 62), "#FFF3C8", 0)
            .Hills("#86B7DC", 690, 70, 5).Hills("#A9D2EA", 800, 40, 6).Far(690, 850, 0.5, Fir).Far(780, 862, 0.6, Fir).Far(1230, 860, 0.55, Fir).Far(1140, 850, 0.42, Fir)
            .Hills("#F1FAFF", 896, 22, 5, 7).At(250, 920, 1.2, Fir).At(400, 936, 0.85, Fir).At(1640, 930, 1.05, Igloo).At(1836, 920, 1.15, Fir).At(1440, 946, 0.6, Ice).At(100, 960, 0.8, Ice).Motes("#FFFFFF", 20, 0.4, 0.9, 7, 0.7)),
        ("cloud", 660, 330, static () => New(13).Sky("#62B8F5", "#A6DBFA", "#FFE3EA", "#FFEBC4").Glow(430, 300, 520, "#FFF3B8").Far(1180, 960, 1, Rainbow).Body(Varnok.Ships.Drawing.Outline.Circle(430, 300, 74), "#FFF6C8", 0)
            .At(800, 330, 0.9, Cloud("#F4FAFF")).At(1440, 260, 1.1, Cloud("#F4FAFF")).At(180, 480, 0.9, Cloud("#F4FAFF")).At(1160, 620, 0.8, Cloud("#FFF0F4"))
            .At(660, 900, 1.5, Cloud("#FFE9F0")).At(1240, 920, 1.7, Cloud("#FFE9F0")).At(960, 980, 1.4, Cloud("#FFF4F7"))
            .At(60, 960, 1.5, Cloud("#FFFFFF", 5)).At(1870, 960, 1.6, Cloud("#FFFFFF", 5)).At(480, 1030, 1.4, Cloud("#FFFFFF", 5)).At(1460, 1030, 1.5, Cloud("#FFFFFF", 5)).At(980, 1070, 1.5, Cloud("#FFFFFF", 5))),
        ("star", 1560, 760, static () => New(17).Sky("#1B1750", "#3A2E86", "#6B46B0", "#A65FC4").Glow(1440, 320, 560, "#FF7FD0", 0.45).Glow(380, 700, 620, "#4FC9E8", 0.4).Motes("#FFFFFF", 110, 0, 0.85, 4, 0.9)
            .Far(620, 250, 0.42, Planet("#7FD8EC", "#C4F3FA")).Hills("#5C49B0", 810, 46, 5).Hills("#6E5AC4", 910, 22, 6, 7)
            .At(700, 985, 1, Crater).At(1180, 1000, 1.2, Crater).At(930, 950, 0.5, Crater).At(240, 936, 1.15, Crystal("#6FE3E6")).At(400, 960, 0.7, Crystal("#FF9CD6")).At(1560, 940, 0.9, Crystal("#FF9CD6")).At(1760, 930, 1.35, Crystal("#6FE3E6"))),
    ];

    /// <summary>What moves in a world, with the size of its picture and the place of its foot.</summary>
    public static readonly (string Name, int Width, int Height, double X, double Y, Action<Scenery> Draw)[] Moving =
    [
        ("tide_weed", 100, 320, 50, 310, Weed),
        ("tide_fish", 170, 110, 94, 58, Fish("#FF9F38", "#F0604D")),
        ("tide_fish2", 170, 110, 94, 58, static place => place.At(-20, 0, -1, Fish("#5B8DE8", "#FFC83D"))),
        ("fern_frond", 110, 240, 14, 228, Frond),
        ("fern_butterfly", 140, 110, 70, 56, Butterfly("#FF9CC2")),
        ("fern_butterfly2", 140, 110, 70, 56, Butterfly("#7FC4F5")),
        ("frost_aurora", 1400, 420, 0, 0, static place => place.Fill("M0 260C240 80 420 60 700 170S1180 260 1400 60V220C1180 380 960 330 700 290S260 260 0 420Z", "#7FF0D0", 0.3).Fill("M0 200C240 60 440 90 700 120S1160 180 1400 0V90C1180 260 940 230 700 200S260 170 0 300Z", "#B48CF2", 0.28)),
        ("cloud_island", 420, 440, 208, 228, Island),
        ("cloud_bird", 170, 110, 94, 72, Bird("#4F9FE0")),
        ("star_planet", 380, 260, 190, 130, Ringed),
    ];

    /// <summary>
    /// Scenery only ever adds shapes, so a shared one would pile up the worlds; each call therefore
    /// begins an empty one. The fixed seed starts the same row of random numbers again, which keeps
    /// hills, beams and motes in the same places in all three pictures of a world. The row is used
    /// in the order of the calls: a beam takes two numbers, a row of hills one and a mote three.
    /// Another count of beams thus also shifts the hills and motes after them.
    /// </summary>
    private static Scenery New(int seed) => new(Width, Height, seed);
}
