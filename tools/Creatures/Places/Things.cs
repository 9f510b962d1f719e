/*
 * Builds a table of named pictures, each a function that paints on the canvas it is handed, so
 * nothing is drawn until a caller runs an entry. Program gives each entry a fresh canvas and saves
 * the result under the entry's name. Within an entry the order of calls is the order of layers:
 * what comes later lies over what came before. Coins and gems go through shared helpers, which
 * derive their shapes from a middle and a radius, while most other shapes have fixed coordinates.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Places;

/// <summary>Coins, gems, bonuses and the guide.</summary>
public static class Things
{
    private const string Gem = "#C25BEB";

    /// <summary>
    /// The name is also the path of the saved picture below the output folder, without its
    /// extension, so renaming an entry moves its file, and two equal names would overwrite each
    /// other.
    /// </summary>
    public static readonly (string Name, Action<Canvas> Draw)[] All =
    [
        ("icons/coin", static canvas => Coin(canvas, 100, 94, 84)),
        ("packs/coins_1", static canvas => Coins(canvas, (66, 120), (124, 128), (96, 82))),
        ("packs/coins_2", static canvas => Coins(canvas, (44, 140), (100, 146), (154, 138), (70, 98), (128, 98), (100, 56))),
        ("packs/coins_3", static canvas =>
        {
            // The coins must come before the chest, which then hides their lower parts. The front
            // coin at 84 with radius 34 reaches down to 118, but the chest begins at 96, so it
            // seems to stick out of it.
            Coins(canvas, (60, 62), (104, 48), (146, 66), (84, 84), (126, 88));
            canvas.Body(Closed((26, 96), (174, 96), (158, 176, 6), (42, 176)), Paint.Oak, 6, () => canvas.Line("M30 116H170", Paint.Gold, 10));
            canvas.Body(Box(84, 104, 32, 32, 8), Paint.Gold, 5);
        }),
        ("packs/gems_1", static canvas => Gems(canvas, (78, 118, 40), (130, 136, 28))),
        ("packs/gems_2", static canvas => Gems(canvas, (54, 132, 32), (146, 134, 32), (100, 84, 44), (100, 150, 30))),
        ("packs/gems_3", static canvas =>
        {
            // Again the contents come first: the side gems end at 66 + 30 = 96, and the chest
            // painted next begins at 92 and covers their tips.
            Gems(canvas, (58, 66, 30), (142, 66, 30), (100, 50, 38));
            canvas.Body(Closed((26, 92), (174, 92), (158, 176, 6), (42, 176)), Paint.Violet, 6, () => canvas.Line("M30 112H170", Paint.Gold, 10));
            canvas.Body(Star(100, 134, 22), Paint.Gold, 5);
        }),
        ("bonuses/offline", static canvas =>
        {
            canvas.Body("M120 14a84 84 0 1 0 66 112a68 68 0 1 1 -66 -112Z", "#FFE27A", 6);
            Coin(canvas, 138, 72, 36);
        }),
        ("bonuses/magnet", static canvas =>
        {
            canvas.Body("M30 30h40v62a30 30 0 0 0 60 0V30h40v66a70 70 0 0 1 -140 0Z", Paint.Red, 6, static () => { });
            canvas.Body("M30 30h40v30h-40ZM130 30h40v30h-40Z", Paint.White, 6);
        }),
        ("bonuses/discount", static canvas =>
        {
            canvas.Body(Smooth((100, 18), (142, 60), (156, 112), (134, 160), (100, 172), (66, 160), (44, 112), (58, 60)), "#BFF0EA", 6);
            canvas.Line("M74 134L128 74", Paint.Ink, 11);
            canvas.Line(Circle(78, 82, 13) + Circle(124, 128, 13), Paint.Ink, 9);
        }),
        ("bonuses/earnings", static canvas =>
        {
            Coin(canvas, 82, 110, 64);
            canvas.Body("M150 20l38 46h-22v44h-32V66h-22Z", Paint.Green, 6);
        }),
        ("bonuses/double", static canvas =>
        {
            Coin(canvas, 72, 80, 56);
            // The two middles are about 63 apart and the radii add up to 116, so the coins
            // overlap, and this one lies in front because it is drawn second.
            Coin(canvas, 126, 112, 60);
        }),
        ("chest_flying", static canvas =>
        {
            // The wings take their place from this round body, which is itself not painted; the
            // chest drawn after them covers the middle.
            var body = Body.Round(60, 40, 120);
            Limbs.Wings("#FFFFFF", 44, "#BFE3FA")(canvas, body);
            canvas.Body(Box(44, 84, 112, 82, 14), Paint.Orange, 6, () => canvas.Fill("M40 118h120v12H40Z", Paint.Shade(Paint.Orange, 0.3)));
            canvas.Body("M44 116V96a30 30 0 0 1 30 -30h52a30 30 0 0 1 30 30v20Z", Paint.Gold, 6);
            canvas.Body(Box(86, 102, 28, 34, 8), Paint.Cloth, 5);
        }),
        ("guide", static canvas =>
        {
            var body = Body.Drop(54, 56, 116);
            Limbs.FlyWings("#D6F4FF", "#FFFFFF", 42)(canvas, body);
            canvas.Body(body.Outline, "#FFD35C", 5, () => Skins.Belly("#FFF6D0", 0.66, 0.56)(canvas, body));
            new Face(0.08, 17, 0.42, Mouth: Mouth.Open).Draw(canvas, body);
            Limbs.Feelers("#FFD35C", "#FF9F8A", 30, 24, 8)(canvas, body);
        }),
        ("icon", static canvas =>
        {
            canvas.Body(Box(0, -6, 200, 200, 44), "#2E9FC4", 6, () => canvas.Fill(Circle(150, 10, 90), "#FFE9B8", 0.7));
            canvas.Body(Smooth((100, 40), (150, 92), (156, 140), (128, 172), (100, 178), (72, 172), (44, 140), (50, 92)), "#BFF0EA", 6, static () => { });
            new Face(0, 20, 0.42).Draw(canvas, Body.Round(60, 60, 120));
        }),
    ];

    /// <summary>A coin with a shell on it.</summary>
    private static void Coin(Canvas canvas, double x, double y, double r)
    {
        // The outline grows with the coin but stays at least 4 wide: a radius of 84 gives 7.56,
        // while 34 would give 3.06 and so gets 4.
        canvas.Body(Circle(x, y, r), Paint.Gold, Math.Max(4, r * 0.09));
        canvas.Line(Circle(x, y, r * 0.74), "#E8941A", r * 0.1);
        // Three ribs rise from one foot at 0.4 of the radius below the middle. For the coin at
        // (100, 94) with radius 84 the foot is at 127.6 and the middle rib ends at 58.72.
        canvas.Line($"M{N(x)} {N(y + (r * 0.4))}V{N(y - (r * 0.42))}M{N(x)} {N(y + (r * 0.4))}L{N(x - (r * 0.36))} {N(y - (r * 0.26))}M{N(x)} {N(y + (r * 0.4))}L{N(x + (r * 0.36))} {N(y - (r * 0.26))}", "#E8941A", r * 0.13);
    }

    private static void Coins(Canvas canvas, params (double X, double Y)[] places)
    {
        foreach (var (x, y) in places) Coin(canvas, x, y, 34);
    }

    private static void Gems(Canvas canvas, params (double X, double Y, double R)[] places)
    {
        foreach (var (x, y, r) in places)
        {
            // Five corners: a flat top, two wide shoulders and a tip. A gem at (78, 118) with
            // radius 40 has its top at 86, its shoulders at 110 and its tip at 158.
            canvas.Body(Closed((x - (r * 0.6), y - (r * 0.8)), (x + (r * 0.6), y - (r * 0.8)), (x + r, y - (r * 0.2)), (x, y + r), (x - r, y - (r * 0.2))), Gem, 5);
            canvas.Line($"M{N(x - r)} {N(y - (r * 0.2))}H{N(x + r)}M{N(x - (r * 0.36))} {N(y - (r * 0.2))}L{N(x)} {N(y + r)}L{N(x + (r * 0.36))} {N(y - (r * 0.2))}", Paint.White, 3.5, 0.6);
        }
    }
}
