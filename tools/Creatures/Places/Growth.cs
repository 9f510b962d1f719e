/*
 * Draws the scenery of the worlds around a local origin, with negative y pointing up. Things with
 * a free colour are methods that return an Action for later use; the others take the Scenery
 * directly and so fit the same delegate. Drawing calls return the place and can be chained, and
 * later shapes cover earlier ones. Details handed to Body as a callback often overrun the outline
 * on purpose and rely on being cut to it, while those chained after Body must fit by their own
 * numbers. Standing things have their foot near 0 0; Starfish, Fish, Butterfly, Bird and Planet
 * lie around it.
 */
using Varnok.Ships.Drawing;
using static Varnok.Ships.Drawing.Outline;

namespace Varnok.Creatures.Places;

/// <summary>What stands, grows and lies in the worlds. Each thing is drawn upwards from 0 0.</summary>
public static class Growth
{
    /// <summary>The shade at its foot.</summary>
    private static Scenery Stand(Scenery place, double width) => place.Fill(Ellipse(8, 8, width, 15), Paint.Ink, 0.16);

    /// <summary>
    /// Side branches start on or close to the stem they leave, so moving a stem means moving their
    /// starting points too.
    /// </summary>
    public static Action<Scenery> Coral(string color) => place => Stand(place, 70)
        .Stem("M0 0C-6 -60 4 -110 0 -170M-2 -70C-30 -90 -60 -96 -66 -150M0 -100C26 -116 58 -120 66 -182M-50 -112C-70 -118 -92 -130 -94 -168M46 -134C66 -138 92 -142 104 -164M0 -170C-6 -194 -24 -204 -26 -226M0 -170C8 -190 22 -200 30 -214", color, 25);

    public static Action<Scenery> Sponge(string color) => place =>
    {
        Stand(place, 110);
        // Position, height and width of the tubes. The tallest comes last and stands in front. The
        // decimals in the first entry make the whole array one of doubles.
        foreach (var (x, h, w) in new[] { (-52.0, 120.0, 44.0), (46, 150, 46), (-4, 206, 54) })
        {
            // The tube widens upwards from 0.4 to 0.55 of w on either side: 17.6 to 24.2 for w 44.
            // The holes sit at shares of the height, so they climb with it.
            place.Body($"M{N(x - (w * 0.4))} 10L{N(x - (w * 0.55))} {N(-h)}H{N(x + (w * 0.55))}L{N(x + (w * 0.4))} 10Q{N(x)} 24 {N(x - (w * 0.4))} 10Z", color, 6, () => place.Fill(Circle(x - 6, -h * 0.3, 6) + Circle(x + 8, -h * 0.52, 5) + Circle(x - 4, -h * 0.74, 4), Paint.Shade(color, 0.3), 0.6));
            // The dark opening is wider than the tube, 0.62 against 0.55 of w, and is drawn after
            // it to cover the flat top edge.
            place.Body(Ellipse(x, -h, w * 0.62, 13), Paint.Shade(color, 0.45));
        }
    };

    public static Action<Scenery> Brain(string color) => place => Stand(place, 150).Body("M-120 8C-140 -70 -70 -116 0 -116S140 -70 120 8Q0 34 -120 8Z", color, 6, () =>
        place.Line("M-90 0q-6 -40 20 -46t16 -34M-44 6q-10 -34 16 -44t10 -44 30 -20M10 6q-8 -30 18 -38t14 -38M60 4q-4 -26 18 -34t12 -30", Paint.Shade(color, 0.28), 9));

    /// <summary>
    /// Ten corners take turns between the tip of an arm and the notch beside it, which gives five
    /// arms.
    /// </summary>
    public static void Starfish(Scenery place) => place.Body(Smooth((0, -34), (12, -10), (36, -8), (18, 10), (24, 32), (0, 20), (-24, 32), (-18, 10), (-36, -8), (-12, -10)), "#FF9F6B", 5, () => place.Fill(Circle(0, 0, 4) + Circle(0, -16, 3) + Circle(14, -3, 3) + Circle(-14, -3, 3), "#FFE0A3"));

    /// <summary>
    /// The ribs fan out from one point and are drawn outside the Body callback, so they have to end
    /// short of the rim.
    /// </summary>
    public static void Shell(Scenery place) => place.Body("M0 16C-50 16 -56 -36 -30 -44C-20 -58 20 -58 30 -44C56 -36 50 16 0 16Z", "#FFD6DE", 5).Line("M0 14L-24 -34M0 14L-8 -44M0 14L9 -44M0 14L25 -34", "#E8909C", 4);

    public static Action<Scenery> Rock(string color, string moss) => place => place.Body(Smooth((-150, 20), (-130, -60), (-70, -110), (-10, -96), (50, -140), (120, -84), (156, 20)), color, 6, () =>
    {
        // The moss is everything above a wavy line, up to -200 and 170 to both sides. Body cuts it
        // to the rock, so the rock's top can change without touching this path.
        place.Fill("M-170 -70Q-90 -60 -60 -84T40 -96T170 -70V-200H-170Z", moss);
        place.Line("M-40 -30q20 14 44 0M60 -10q14 10 30 0M-100 0q10 8 24 0", Paint.Shade(color, 0.35), 6, 0.7);
    });

    /// <summary>
    /// The midrib is chained after the leaf and ends at -266, below the leaf's tip at -300.
    /// </summary>
    public static void Weed(Scenery place) => place.Body("M-14 4C-40 -70 6 -120 -16 -200C-26 -240 -6 -280 6 -300C8 -260 34 -230 24 -180C12 -120 38 -70 14 4Z", "#2FA58A", 5).Line("M0 -4C-16 -70 16 -120 4 -200C2 -230 4 -250 5 -266", "#1F7F73", 5);

    public static Action<Scenery> Fish(string color, string fin) => place =>
    {
        // Tail and back fin come before the body, which then covers their roots. The fish looks to
        // the right.
        place.Body("M-46 0L-86 -30Q-74 0 -86 30Z", fin, 5);
        place.Body("M-14 -30Q4 -56 30 -44L22 -24Z", fin, 5);
        // The stripes are 100 high, more than the body, so they meet its outline above and below.
        place.Body("M-56 0C-30 -44 40 -46 66 0C40 44 -30 42 -56 0Z", color, 5, () => place.Fill("M-20 -50h18v100h-18ZM14 -50h14v100h-14Z", Paint.White, 0.75));
        // The pupil sits 2 to the right of the white, towards the front.
        place.Fill(Circle(42, -8, 9), Paint.White).Fill(Circle(44, -8, 5.5), Paint.Ink);
    };

    /// <summary>A great tree of which only the foot is seen, with mushrooms on its bark.</summary>
    public static void Trunk(Scenery place)
    {
        // The bark runs up to -1100 and ends in a flat edge, which has to stay out of sight.
        place.Body("M-210 30Q-120 -10 -104 -130Q-86 -420 -110 -1100H110Q92 -420 106 -150Q126 -20 220 30Z", "#9A6B45", 7);
        place.Line("M-60 -60Q-40 -300 -56 -760M-6 -20Q10 -360 -4 -900M56 -80Q38 -340 52 -700", "#7A5034", 9, 0.8);
        // The caps are 88 wide and centred near the sides of the trunk, so they stick out from it.
        // Keep the coordinates whole: they are written without N, and a fraction would take the
        // decimal sign of the current culture.
        foreach (var (x, y) in new[] { (-84.0, -330.0), (-72, -272), (92, -430) }) place.Body($"M{x - 44} {y}Q{x} {y - 44} {x + 44} {y}Q{x} {y + 12} {x - 44} {y}Z", "#FFC98A", 5);
    }

    public static Action<Scenery> Bush(string color) => place => place.Body("M-190 20C-220 -40 -180 -90 -130 -84C-120 -140 -40 -160 0 -118C40 -170 130 -150 136 -88C190 -90 214 -30 190 20Z", color, 6, () =>
    {
        // The shaded foot extends to 210 and down to 40, past the bush, and is cut by its outline.
        place.Fill("M-210 40C-150 -20 -90 10 -40 -14C20 20 80 -16 130 6C160 -10 200 10 210 40Z", Paint.Shade(color, 0.22), 0.8);
        place.Line("M-120 -50q16 -16 34 -8M-10 -80q18 -18 38 -8M90 -50q14 -14 30 -8M-60 -20q14 -14 30 -8M46 -22q14 -14 30 -6", Paint.Light(color, 0.45), 8);
    });

    public static Action<Scenery> Mushroom(string color) => place =>
    {
        Stand(place, 70);
        // The stalk reaches -88 and the cap's lower edge hangs to about -66, so the cap must
        // follow to hide the join.
        place.Body("M-24 4Q-14 -50 -20 -88H20Q14 -50 24 4Q0 14 -24 4Z", "#FFF2D8", 6);
        place.Body("M-84 -78C-84 -150 -40 -184 0 -184S84 -150 84 -78C50 -62 -50 -62 -84 -78Z", color, 6, () => place.Fill(Ellipse(-36, -130, 17, 14) + Ellipse(14, -154, 14, 10) + Ellipse(44, -112, 16, 15) + Ellipse(-8, -94, 12, 9) + Ellipse(-70, -92, 10, 11), Paint.White, 0.95));
    };

    /// <summary>
    /// The midrib bends with the leaf and stops at 62 -196, before the tip at 70 -214.
    /// </summary>
    public static void Frond(Scenery place) => place.Body("M0 6C-6 -70 10 -150 70 -214C60 -196 66 -186 84 -184C66 -172 62 -160 72 -148C52 -146 44 -132 52 -118C34 -116 28 -100 36 -84C20 -82 16 -66 22 -50C12 -40 12 -16 12 6Z", "#4DB85A", 5).Line("M6 0C6 -70 20 -140 62 -196", "#2F8A57", 5);

    public static Action<Scenery> Butterfly(string color) => place =>
    {
        // The right wing is the left one with the sign of x turned; a change to one path has to be
        // made in both.
        place.Body("M0 0C-14 -50 -66 -56 -60 -18C-58 0 -30 8 0 4C-34 10 -46 44 -22 44C-6 44 0 20 0 6Z", color, 4).Body("M0 0C14 -50 66 -56 60 -18C58 0 30 8 0 4C34 10 46 44 22 44C6 44 0 20 0 6Z", color, 4);
        // The trunk line comes after the wings to cover the seam where they meet.
        place.Fill(Circle(-38, -22, 8) + Circle(38, -22, 8), Paint.White, 0.8).Line("M0 -16V26", Paint.Ink, 9).Line("M0 -16q-4 -18 -14 -22M0 -16q4 -18 14 -22", Paint.Ink, 4);
    };

    /// <summary>A sleepy fire mountain; its lava runs down on two sides.</summary>
    public static void Volcano(Scenery place) => place.Body("M-560 60C-360 10 -220 -140 -130 -330C-110 -372 -60 -356 -20 -352C30 -346 104 -378 128 -330C220 -140 360 10 560 60Z", "#9A4A5C", 0, () =>
    {
        // Darkens the right flank. It reaches 640, past the foot of the mountain, and is cut
        // there.
        place.Fill("M30 -400C10 -200 100 -80 60 80H640V-400Z", "#5B2C50", 0.4);
        // Orange lava first, then the shorter yellow streams on top, so orange remains as their
        // border. Both start and end at -360, just above the rim, so that they fill the edge of
        // the crater.
        place.Fill("M-134 -360C-110 -300 -134 -250 -112 -190C-100 -150 -72 -160 -66 -204C-60 -250 -34 -262 -24 -214C-8 -130 -36 -90 -8 -30C6 0 36 -10 36 -50C34 -120 46 -170 60 -206C74 -236 92 -220 100 -190C116 -160 134 -180 128 -220C122 -270 120 -310 134 -360Z", "#FF8A3D");
        place.Fill("M-134 -360C-100 -310 -110 -260 -96 -220C-84 -260 -60 -300 -24 -290C14 -280 4 -170 12 -90C20 -170 22 -250 56 -282C90 -300 104 -250 112 -220C110 -270 104 -320 134 -360Z", "#FFD35C");
    });

    /// <summary>Cooled lava that still glows in its cracks.</summary>
    public static void Boulder(Scenery place) => place.Body(Smooth((-140, 24), (-130, -50), (-84, -104), (-20, -92), (34, -132), (104, -96), (140, -30), (146, 24)), "#6B4468", 6, () =>
        place.Line("M-150 -20l44 -14 26 30 36 -26 30 34 50 -30 34 22 60 -20M-20 -96l10 40M60 -120l-14 46", "#FF9F3D", 13).Line("M-150 -20l44 -14 26 30 36 -26 30 34 50 -30 34 22 60 -20", "#FFE27A", 5));

    /// <summary>
    /// The blossom starts at -92 while the stem goes up to -110, so the petals, drawn later, hide
    /// the stem's end. The yellow heart follows last.
    /// </summary>
    public static void Fireflower(Scenery place) => place.Stem("M0 4C-6 -40 10 -70 0 -110", "#7A8F4A", 11, 5)
        .Body("M-4 -40q-50 -6 -56 -44q42 0 56 44ZM4 -30q50 -2 60 -40q-44 -4 -60 40Z", "#8FAF5A", 5)
        .Body("M0 -92C-50 -100 -56 -150 -38 -178C-30 -158 -18 -160 -12 -204C6 -186 6 -166 16 -160C24 -170 26 -180 26 -190C56 -160 48 -98 0 -92Z", "#FF7A3D", 5).Fill("M0 -98C-26 -104 -26 -132 -14 -146C-6 -134 4 -150 4 -160C26 -140 26 -104 0 -98Z", "#FFE27A");

    public static void Fir(Scenery place)
    {
        Stand(place, 96);
        place.Body("M-16 6V-50H16V6Z", "#8A6048", 6);
        // Hem, half width and height of the tiers, from the bottom up. The first has its top at
        // -150 and the second its hem at -108, so the second covers the point of the first by 42;
        // the third overlaps by 36 in the same way.
        foreach (var (y, w, h) in new[] { (-30.0, 104.0, 120.0), (-108, 84, 110), (-182, 62, 104) })
        {
            // The control point at y + 26 lets the hem sag by 13 in the middle.
            var path = $"M0 {N(y - h)}Q{N(w * 0.3)} {N(y - (h * 0.4))} {N(w)} {N(y)}Q0 {N(y + 26)} {N(-w)} {N(y)}Q{N(-w * 0.3)} {N(y - (h * 0.4))} 0 {N(y - h)}Z";
            // The snow starts 10 above the tip so that no green shows there. On the right it ends
            // 0.1 of the height above the hem, on the left just 2, so the left side looks whiter.
            place.Body(path, "#3E8FA0", 6, () => place.Fill($"M0 {N(y - h - 10)}L{N(w)} {N(y - (h * 0.1))}Q{N(w * 0.5)} {N(y - (h * 0.42))} {N(w * 0.3)} {N(y - (h * 0.2))}Q{N(w * 0.05)} {N(y - (h * 0.5))} {N(-w * 0.2)} {N(y - (h * 0.14))}Q{N(-w * 0.5)} {N(y - (h * 0.34))} {N(-w)} {N(y - 2)}Z", "#F4FBFF"));
        }
    }

    /// <summary>
    /// The white facets start at the corners -40 -150 and 34 -210 of the block; move those points
    /// together.
    /// </summary>
    public static void Ice(Scenery place) => place.Body("M-70 16L-84 -80L-40 -150L-6 -110L34 -210L84 -120L76 16Z", "#9FE0F5", 6, () => place.Fill("M-40 -150L-30 20H-100V-170ZM34 -210L24 20H-10L-6 -120Z", Paint.White, 0.5));

    /// <summary>
    /// The joints run to 160 on both sides and are cut by the dome. The doorway comes afterwards to
    /// cover them, and its inner arch is 20 narrower per side, which leaves a frame.
    /// </summary>
    public static void Igloo(Scenery place) => place.Body("M-150 10C-150 -90 -90 -150 0 -150S150 -90 150 10Z", "#E6F5FC", 6, () => place.Line("M-160 -46H160M-160 -98H160M-70 -46V10M80 -46V10M-96 -98V-46M0 -150V-98M100 -98V-46", "#A9CFE6", 6))
        .Body("M-50 12V-34C-50 -94 50 -94 50 -34V12Z", "#D3ECF8").Body("M-30 12V-30C-30 -68 30 -68 30 -30V12Z", "#FFD98A");

    public static Action<Scenery> Cloud(string color, double outline = 0) => place => place.Body("M-190 30C-250 30 -250 -50 -186 -54C-190 -120 -96 -140 -70 -96C-50 -170 70 -170 86 -92C120 -124 190 -96 178 -46C244 -44 244 30 186 30Z", color, outline, () =>
        place.Fill("M-260 60V10C-200 30 -160 -6 -120 8C-70 24 -30 -6 20 8C80 26 120 -10 170 6C210 16 240 0 260 -10V60Z", "#9CC4F0", 0.35), 0.04);

    /// <summary>A piece of land that flies, with a tree and a spring.</summary>
    public static void Island(Scenery place)
    {
        place.Body("M-190 0C-150 60 -110 60 -86 110C-60 160 -20 190 0 200C26 170 40 130 84 104C130 80 160 50 190 0Z", "#B98A5E", 6, () => place.Fill("M-30 -10C-10 60 40 90 10 210H210V-10Z", "#7A5034", 0.35).Line("M-120 30q20 14 40 0M-40 90q20 14 44 0M60 50q16 12 36 0", "#8A6240", 7));
        // The stem is drawn first, so the crown hides its upper end.
        place.Stem("M-60 -20C-56 -60 -66 -90 -58 -130", "#A87748", 20).Body("M-60 -90C-130 -84 -150 -150 -104 -170C-100 -220 -20 -220 -14 -172C34 -150 10 -84 -60 -90Z", "#6CCB58", 6, () => place.Fill("M-150 -110C-90 -80 -40 -140 40 -150V-60H-150Z", "#2F8A57", 0.3).Fill(Circle(-88, -150, 9) + Circle(-40, -136, 9) + Circle(-60, -180, 8), "#FF7A6B"));
        // The grass follows earth and tree to cover the earth's upper edge and the foot of the
        // stem. It reaches 200 on both sides, 10 more than the earth, and so hangs over.
        place.Body("M-200 4C-170 -34 -80 -30 -20 -34S170 -36 200 4C150 26 120 8 80 24C40 36 10 12 -40 26C-90 34 -150 24 -200 4Z", "#7BD65F", 6);
        // The water comes last, over grass and earth, and falls to 150, below the earth at that
        // place.
        place.Body("M92 -8C86 40 96 80 90 150H124C118 80 128 40 122 -10Z", "#8FDDF7", 0).Line("M100 10V130M113 0V146", Paint.White, 5, 0.8);
    }

    public static void Rainbow(Scenery place)
    {
        var r = 620;
        foreach (var color in (string[])["#FF9C9C", "#FFD08A", "#FFF3A0", "#A9EBA0", "#9CD8F7", "#C9B4F7"])
        {
            place.Line($"M{-r} 0A{r} {r} 0 0 1 {r} 0", color, 27, 0.5);
            // The step is 1 less than the line width of 27, so neighbouring bands overlap slightly
            // and leave no gap. The six radii go from 620 down to 490.
            r -= 26;
        }
    }

    /// <summary>
    /// The beak is drawn after the body and reaches 64, covering the body's own point at 62.
    /// </summary>
    public static Action<Scenery> Bird(string color) => place => place
        .Body("M-40 6C-30 -26 20 -30 40 -8L62 -2L40 8C24 26 -24 28 -40 6Z", color, 5).Body("M-8 -6C-30 -60 -70 -64 -84 -56C-66 -34 -52 -6 -8 8Z", Paint.Light(color, 0.4), 5)
        .Body("M40 -8L64 -1L40 8Z", Paint.Gold, 4).Fill(Circle(26, -7, 5), Paint.Ink);

    /// <summary>
    /// The bands go to 120 on both sides of a disc of radius 100 and are cut by it. The shade
    /// follows them so that it darkens them too, and the glint comes last.
    /// </summary>
    public static Action<Scenery> Planet(string color, string mark) => place => place.Body(Circle(0, 0, 100), color, 6, () => place
        .Fill("M-120 -30Q-40 -50 20 -30T120 -40V-4Q60 16 0 0T-120 6ZM-120 44Q-50 30 10 46T120 34V56Q50 72 0 62T-120 66Z", mark, 0.75)
        .Fill("M50 -100C110 -20 60 90 -60 90L-20 130H140V-110Z", Paint.Ink, 0.28).Fill(Ellipse(-44, -54, 24, 14), Paint.White, 0.5));

    public static void Ringed(Scenery place)
    {
        // The far half of the ring, passing above the middle. It has to be drawn before the
        // planet, which hides part of it. Ink 34 wide under a colour 22 wide leaves a rim of 6 on
        // either side.
        place.Line("M-168 42A180 44 -14 0 1 164 -44", Paint.Ink, 34).Line("M-168 42A180 44 -14 0 1 164 -44", "#E8C08A", 22);
        // Planet returns a function, which is called at once on the same place.
        Planet("#F2A65A", "#FFD9A0")(place);
        // The near half has the same end points, but the turned sweep flag sends it below the
        // middle, across the planet.
        place.Line("M-168 42A180 44 -14 0 0 164 -44", Paint.Ink, 34).Line("M-168 42A180 44 -14 0 0 164 -44", "#FFE3B0", 22).Line("M-168 42A180 44 -14 0 0 164 -44", "#E8C08A", 6);
    }

    /// <summary>
    /// The two side crystals come first and the tallest last, in front of them. Its light facet
    /// starts at the crystal's own peak, 2 -224, and is cut on the left by the outline.
    /// </summary>
    public static Action<Scenery> Crystal(string color) => place => Stand(place, 130)
        .Body("M-70 14L-92 -70L-64 -116L-34 -64L-30 14Z", Paint.Shade(color, 0.12), 6).Body("M30 14L44 -84L78 -128L98 -70L74 14Z", color, 6)
        .Body("M-36 14L-44 -150L2 -224L46 -140L38 14Z", color, 6, () => place.Fill("M2 -224L-6 20H-60V-170Z", Paint.White, 0.45));

    /// <summary>
    /// The dark floor is shifted by 6 and 5, so more of the rim shows on the left, 22 against 10 on
    /// the right.
    /// </summary>
    public static void Crater(Scenery place) => place.Body(Ellipse(0, 0, 90, 26), "#5A45A8", 0).Fill(Ellipse(6, 5, 74, 18), "#33257A");
}
