using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Places;

/// <summary>The name of the game, as the first screen shows it: round letters of gold, and an egg that looks out of them.</summary>
public static class Title
{
    public const int Width = 800;
    public const int Height = 300;

    /// <summary>E, p, c, h and s, each as one line of a pen; the o between them is the egg.</summary>
    private const string Letters = "M124 66H54V186H124M54 126H112M176 104V236M176 146A40 40 0 1 1 176 147M492 120A40 40 0 1 0 492 172M546 50V186M546 146Q548 106 582 106T616 146V186"
        + "M724 116Q706 102 688 106C656 112 662 140 692 146C732 152 732 184 698 188Q676 190 660 176";

    public static void Draw(Scenery place)
    {
        place.At(0, 12, 1, static below => below.Line(Letters, "#12283F", 62).Fill(Ellipse(344, 146, 66, 74), "#12283F"));
        place.Line(Letters, Paint.Ink, 58).Line(Letters, Paint.Cloth, 44).Line(Letters, "#F08A24", 31).Line(Letters, Paint.Gold, 25);
        place.At(-3, -5, 1, static light => light.Line(Letters, "#FFE88A", 7, 0.9));
        place.Body(Smooth((344, 62), (386, 104), (400, 150), (382, 196), (344, 208), (306, 196), (288, 150), (302, 104)), "#BFF0EA", 8, () => place.Line("M270 184q18 -16 36 0t36 0 36 0 36 0", "#FF9F8A", 11));
        foreach (var x in (int[])[322, 366]) place.Fill(Circle(x, 140, 15), Paint.Ink).Fill(Circle(x - 5, 134, 6), Paint.White);
        place.Line("M334 162q10 9 20 0", Paint.Ink, 5).Fill(Ellipse(304, 158, 8, 5) + Ellipse(384, 158, 8, 5), "#FF9CA8", 0.8);
        place.Body("M336 64C316 40 330 22 350 14C352 32 366 44 348 64Z", Paint.Green, 6);
    }
}
