/*
 * Draws eggs, nests and the signs around them as pictures. Draw makes a fresh canvas, runs the
 * optional step behind the egg, paints the shell with its pattern, adds the glint, runs the
 * optional step in front and returns the finished picture. A row of All supplies the two colours
 * and the pattern method for Draw. Others has the signature for the step behind, Arrow and Clock
 * that for the step in front.
 */
using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Places;

/// <summary>The eggs of the epochs, and the nests in which they wait.</summary>
public static class Eggs
{
    /// <summary>
    /// Foot at 178, top at 24 and sides near 40 and 160; the patterns below are laid out for these
    /// numbers.
    /// </summary>
    private static readonly string Shell = ShellAt(100, 178, 1);

    public static readonly (string Name, string Color, string Mark, Action<Canvas, string> Paint)[] All =
    [
        ("tide", "#BFF0EA", "#FF9F8A", Waves),
        ("fern", "#CFEA9A", "#5FA64A", Leaves),
        ("ember", "#7A4A5E", "#FFC23D", Cracks),
        ("frost", "#E3F5FF", "#7FB9EA", Flakes),
        ("cloud", "#FFE3EC", "#8FD3FF", Dots),
        ("star", "#5A3FB8", "#FFE46B", Stars),
    ];

    /// <summary>An egg, and before or behind it what says more.</summary>
    public static string Draw(string color, string mark, Action<Canvas, string> paint, Action<Canvas, string>? behind = null, Action<Canvas>? before = null)
    {
        var canvas = new Canvas();
        behind?.Invoke(canvas, color);
        // The pattern runs inside Body because several patterns reach past the shell and need its
        // outline to cut them.
        canvas.Body(Shell, color, 6, () => paint(canvas, mark));
        canvas.Fill(Ellipse(78, 74, 11, 19), Ships.Drawing.Paint.White, 0.7);
        before?.Invoke(canvas);
        return canvas.Picture();
    }

    public static string Nest(string color)
    {
        var canvas = new Canvas();
        // The pale hollow reaches down to 208 while the circle ends at 186, so it too must be
        // painted inside Body.
        canvas.Body(Circle(100, 94, 92), Ships.Drawing.Paint.Shade(color, 0.15), 6, () => canvas.Fill(Ellipse(100, 168, 78, 40), Ships.Drawing.Paint.Light(color, 0.35), 0.8));
        return canvas.Picture();
    }

    public static void Arrow(Canvas canvas) => canvas.Body("M156 10l38 44h-22v42h-32V54h-22Z", Ships.Drawing.Paint.Green, 6);

    public static void Clock(Canvas canvas)
    {
        canvas.Body(Circle(152, 52, 42), Ships.Drawing.Paint.White, 6);
        canvas.Line("M152 26V54L170 64", Ships.Drawing.Paint.Ink, 8);
    }

    public static void Others(Canvas canvas, string color)
    {
        // At 0.62 of the size these eggs are about 95 high. The big egg, drawn later, covers their
        // inner sides.
        canvas.Body(ShellAt(36, 174, 0.62), Ships.Drawing.Paint.Shade(color, 0.1), 6);
        canvas.Body(ShellAt(164, 174, 0.62), Ships.Drawing.Paint.Shade(color, 0.1), 6);
    }

    /// <summary>An egg that stands there.</summary>
    private static string ShellAt(double x, double y, double size)
    {
        // Corners go clockwise from the top, and the two sides use the same numbers with opposite
        // signs.
        return Smooth(At(0, -154), At(44, -112), At(60, -60), At(38, -14), At(0, 0), At(-38, -14), At(-60, -60), At(-44, -112));

        Corner At(double right, double up) => (x + (right * size), y + (up * size));
    }

    /// <summary>
    /// Both waves run from 30 to 170, 10 past the shell on either side, so no gap shows at the
    /// edge.
    /// </summary>
    private static void Waves(Canvas canvas, string color) =>
        canvas.Line("M30 100q18 -18 35 0t35 0 35 0 35 0M30 132q18 -18 35 0t35 0 35 0 35 0", color, 11);

    private static void Leaves(Canvas canvas, string color) =>
        canvas.Fill("M60 100q30 -36 44 0q-24 28 -44 0ZM112 128q34 -24 40 14q-30 18 -40 -14ZM64 150q22 -22 36 6q-22 18 -36 -6ZM110 66q20 -18 28 8q-16 14 -28 -8Z", color);

    /// <summary>
    /// The upper branch starts at 100 106, a corner of the long crack, and must move with it.
    /// </summary>
    private static void Cracks(Canvas canvas, string color) => canvas.Line("M36 110l26 -10 14 22 24 -16 18 18 20 -20 30 8M100 106l4 -36M84 150l20 -16 18 20", color, 8);

    /// <summary>
    /// The strokes of the large flake share the midpoint 100 114.
    /// </summary>
    private static void Flakes(Canvas canvas, string color) =>
        canvas.Line("M100 84v60M74 99l52 30M126 99l-52 30M62 62v22M53 67l18 12M138 150v20M130 156l18 10", color, 7);

    private static void Dots(Canvas canvas, string color) =>
        canvas.Fill(Circle(74, 108, 14) + Circle(118, 84, 11) + Circle(126, 134, 16) + Circle(84, 154, 10) + Circle(98, 52, 8), color);

    private static void Stars(Canvas canvas, string color) => canvas.Fill(Star(82, 112, 20) + Star(126, 88, 13) + Star(122, 146, 16) + Star(92, 60, 9), color);
}
