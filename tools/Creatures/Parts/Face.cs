/*
 * Draws a creature's face onto a body in one pass. Draw turns the shares Y and Apart into picture
 * coordinates, picks the eye positions and hands them to DrawEyes. The cheeks and DrawMouth then
 * share one height below the eyes, so a change to Eye moves them too. Later shapes cover earlier
 * ones, which makes the order of calls part of the picture.
 */
using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Parts;

public enum Mouth
{
    Smile,
    Open,
    Fang,
    Beak,
    Cat,
    Small,
}

/// <summary>Eyes, mouth and cheeks. The eyes look a little to the right and catch the light from the upper left.</summary>
public sealed record Face(double Y = -0.1, double Eye = 15, double Apart = 0.42, int Eyes = 2, Mouth Mouth = Mouth.Smile, string Iris = Paint.Ink, string? Cheeks = "#FF8FA3", bool Sleepy = false)
{
    public void Draw(Canvas canvas, Body body)
    {
        var y = body.Y + (Y * body.Height);
        var apart = Apart * body.Width;
        (double X, double Y)[] eyes = Eyes switch
        {
            1 => [(Body.Middle, y)],
            3 => [(Body.Middle, y - (Eye * 1.5)), (Body.Middle - apart, y), (Body.Middle + apart, y)],
            _ => [(Body.Middle - apart, y), (Body.Middle + apart, y)],
        };
        DrawEyes(canvas, eyes);

        // A single eye leaves more room below it: with Eye 15 the mouth line lies 20.25 under y
        // instead of 14.25.
        var below = y + (Eye * (Eyes == 1 ? 1.35 : 0.95));
        if (Cheeks != null)
        {
            var side = Eyes == 1 ? Eye * 1.25 : apart + (Eye * 0.75);
            canvas.Fill(Ellipse(Body.Middle - side, below, 7, 4.5) + Ellipse(Body.Middle + side, below, 7, 4.5), Cheeks, 0.7);
        }

        DrawMouth(canvas, below);
    }

    private void DrawEyes(Canvas canvas, (double X, double Y)[] eyes)
    {
        var r = Eye;
        canvas.Fill(All(0, 0, r, r * 1.1), Paint.Ink);
        // Smaller by 3 both ways, so a dark rim stays visible; Eye has to be above 3 for this.
        canvas.Fill(All(0, 0, r - 3, (r * 1.1) - 3), Paint.White);
        if (Iris != Paint.Ink) canvas.Fill(All(1.5, 1, r * 0.62, r * 0.72), Iris);
        // With an ink iris there is no coloured ring, so the pupil grows to the size the iris
        // would have had.
        var pupil = Iris != Paint.Ink ? 0.38 : 0.62;
        canvas.Fill(All(1.5, 1, r * pupil, r * (pupil + 0.1)), Paint.Ink);
        canvas.Fill(All(-r * 0.12, -r * 0.28, r * 0.24, r * 0.24), Paint.White);
        // Drawn last so that the lid line crosses the pupil and the glint.
        if (Sleepy) canvas.Line(string.Concat(eyes.Select(eye => $"M{N(eye.X - r)} {N(eye.Y - (r * 0.35))}q{N(r)} {N(r * 0.25)} {N(r * 2)} 0")), Paint.Ink, 4.5);

        string All(double x, double y, double width, double height) => string.Concat(eyes.Select(eye => Ellipse(eye.X + x, eye.Y + y, width, height)));
    }

    private void DrawMouth(Canvas canvas, double y)
    {
        const double X = Body.Middle;
        switch (Mouth)
        {
            case Mouth.Smile:
                canvas.Line($"M{N(X - 9)} {N(y)}q9 9 18 0", Paint.Ink, 4);
                break;
            case Mouth.Small:
                canvas.Line($"M{N(X - 4)} {N(y + 1)}q4 4 8 0", Paint.Ink, 4);
                break;
            case Mouth.Cat:
                canvas.Line($"M{N(X - 10)} {N(y)}q5 7 10 0q5 7 10 0", Paint.Ink, 4);
                break;
            case Mouth.Fang:
                canvas.Line($"M{N(X - 12)} {N(y)}q12 9 24 0", Paint.Ink, 4);
                canvas.Fill($"M{N(X - 8)} {N(y + 2)}l3 9 4 -7ZM{N(X + 8)} {N(y + 2)}l-3 9 -4 -7Z", Paint.White);
                break;
            case Mouth.Open:
                // Dark mouth, then tongue, then the same path as a line, which covers the edges of
                // both.
                canvas.Fill($"M{N(X - 11)} {N(y - 2)}h22a11 14 0 0 1 -22 0Z", "#7A2440");
                canvas.Fill(Ellipse(X, y + 8, 6, 3.5), "#FF7F96");
                canvas.Line($"M{N(X - 11)} {N(y - 2)}h22a11 14 0 0 1 -22 0Z", Paint.Ink, 3.5);
                break;
            case Mouth.Beak:
                canvas.Body($"M{N(X - 10)} {N(y - 3)}q10 -8 20 0l-10 13Z", Paint.Orange, 3.5);
                break;
        }
    }
}
