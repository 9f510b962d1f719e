/*
 * Gathers the creatures of one family in a single static value. The names of the parts come from
 * the classes opened with using static, and each call gives back a delegate that waits for a
 * canvas and a body. Creature.Draw runs Behind before the body and Front after the face: a tuft in
 * Behind has its foot hidden, one in Front shows it on the forehead.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Crowns;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Creatures.Parts.Skins;

namespace Varnok.Creatures.Families;

/// <summary>The long frost: fur, ice and northern light.</summary>
public static class Frost
{
    private const string Ice = "#A9E4FA";
    private const string Snow = "#F4FBFF";
    private const string Blue = "#4E9BE0";
    /// <summary>
    /// A member of the class goes before a name from using static, so Night means this colour here
    /// and the skin has to be written Skins.Night.
    /// </summary>
    private const string Night = "#4A5AA8";

    /// <summary>
    /// The crest over 220 degrees runs from -110 to 110, so its outermost petals sit below the
    /// middle of the body. The five crystals over 150 degrees stand 37.5 apart, with lengths 46,
    /// 31.28, 46, 31.28 and 46.
    /// </summary>
    public static readonly Family All = new(
        new(Body.Round(46, 44, 124), Snow) { Behind = [Tuft(Ice, 26)], Skin = [Belly("#D3EEFB", 0.8, 0.5)], Face = new(-0.02, 14, Mouth: Mouth.Small), Front = [Feet(Blue, 12)] },
        new(Body.Pear(48, 54, 118), Blue) { Behind = [Fins("#2F6DB5", 26, -0.6, 0.1)], Skin = [Belly(Snow, 0.72, 0.74)], Face = new(-0.3, 14, 0.34, Mouth: Mouth.Beak), Front = [Feet(Paint.Orange, 15)] },
        [
            new(Body.Cushion(54, 44, 124), "#E9A15B") { Behind = [SoftEars("#B8703A", 30, -0.8, 13)], Skin = [Belly(Snow, 0.6, 0.56)], Face = new(-0.1, 14, 0.42, Mouth: Mouth.Fang), Front = [Tuft("#B8703A", 24), Feet("#B8703A", 15)] },
            new(Body.Round(54, 52, 122), "#FFF0D2") { Behind = [Ears("#FFF0D2", 42, 32, 8, "#FF9CA8"), Tail("#FFB45E", 36, "#FFF0D2")], Skin = [Hood("#FFB45E", 0.28)], Face = new(0.02, 15, 0.42, Mouth: Mouth.Cat), Front = [Feet("#FFB45E", 15)] },
            new(Body.Pear(64, 60, 122), "#B56A3E") { Behind = [Crest("#8F4D2B", 7, 24, 30, 220, round: true)], Skin = [Belly("#FFE9CC", 0.56, 0.56)], Face = new(-0.26, 15, 0.32, Mouth: Mouth.Smile), Front = [Horns(Snow, 40, 0.86, 20, -14), Tuft("#8F4D2B", 30), Feet("#70381F", 19)] },
        ],
        [
            new(Body.Drop(46, 52, 118), "#86D8F2") { Behind = [Crystals(Snow, 3, 34, 18, 90)], Skin = [Belly(Snow, 0.6, 0.5)], Face = new(0.12, 15, 0.42) },
            new(Body.Bell(50, 52, 108), "#C9B8F5") { Behind = [SoftEars("#A38FE6", 50, 0.8, 13), Fins("#A38FE6", 28, 0.2)], Skin = [Hood("#E3D9FC", 0.2)], Face = new(-0.06, 16, 0.42, Mouth: Mouth.Open, Iris: "#6A52C2") },
            new(Body.Round(58, 56, 118), Night) { Behind = [Crystals("#7FF0D8", 5, 46, 20, 150), Fluke("#7FF0D8", 42)], Skin = [Belly("#8FB6F2", 0.66, 0.5), Skins.Night("#7FF0D8")], Face = new(-0.08, 18, 0.42, Mouth: Mouth.Smile, Iris: "#2FB89A"), Front = [Horn("#EFFFFB", 42)] },
        ]);
}
