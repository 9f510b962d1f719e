/*
 * Lists the creatures of one family, each as a body, a colour and the parts around it. A part
 * takes its place from the body's measures when it is drawn, while lengths given here stay as they
 * are. What has to cover the head, such as the cap, stands in Front, which is drawn after the
 * face.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Crowns;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Creatures.Parts.Skins;

namespace Varnok.Creatures.Families;

/// <summary>The fern wood: leaves, mushrooms and moss.</summary>
public static class Fern
{
    /// <summary>
    /// Used for the first body only; the sprout of the second creature spells out the same value
    /// and does not follow a change here.
    /// </summary>
    private const string Leaf = "#7CCB3F";
    private const string Moss = "#3F8F4C";
    private const string Cream = "#F7EFC2";
    private const string Bark = "#A9713F";

    /// <summary>
    /// The first sprout stands behind a body whose top is at 84 and starts at 88, so the body hides
    /// its foot. The cap spreads 56.7 to either side and has its crown at 54.24, which is 37.76
    /// above the top of its body.
    /// </summary>
    public static readonly Family All = new(
        new(Body.Round(44, 42, 126), Leaf) { Behind = [Sprout("#9BE052", 44)], Skin = [Belly(Cream)], Face = new(-0.02, 14, Mouth: Mouth.Small), Front = [Feet(Moss, 12)] },
        new(Body.Pear(48, 50, 124), Bark) { Behind = [Ears(Bark, 26, 22, 10, Cream)], Skin = [Belly(Cream, 0.6, 0.6)], Face = new(-0.18, 15, 0.38, Mouth: Mouth.Cat), Front = [Sprout("#7CCB3F", 34), Feet("#7E4F29", 14)] },
        [
            new(Body.Pear(42, 44, 136), Cream) { Face = new(0.16, 14, 0.4), Front = [Cap("#E8503F", "#FFF6E0", 1.35, 58), Feet("#E0CF95", 12)] },
            new(Body.Cushion(50, 44, 128), "#F5A83C") { Behind = [Crest("#E8503F", 7, 36, 26, 170, round: true), Tail("#F5A83C", 30, "#FFF6E0")], Skin = [Belly(Cream)], Face = new(-0.05, 16, Mouth: Mouth.Smile), Front = [Feet("#C9792A", 14)] },
            new(Body.Pear(60, 60, 122), "#C98A3D") { Behind = [Crest("#8FBF3B", 9, 40, 28, 230, round: true)], Skin = [Belly(Cream, 0.6, 0.62)], Face = new(-0.3, 16, 0.36, Mouth: Mouth.Fang), Front = [Horns("#7E4F29", 46, 0.46, 18, 26), Feet("#8C5A26", 17)] },
        ],
        [
            new(Body.Drop(48, 50, 122), "#38B48B") { Behind = [Fins("#8EE3B0", 34, 0.9, 0)], Skin = [Belly("#D8F7DA"), Spots("#23896B")], Face = new(0.02, 18, 0.46, Mouth: Mouth.Smile), Front = [Feet("#23896B", 15)] },
            new(Body.Round(42, 50, 116), "#4A9E5B") { Behind = [FlyWings("#BDEB7A", "#8ED0C2", 46)], Skin = [Bands("#2F7A48", 3, 8)], Face = new(-0.3, 14, 0.42), Front = [Feelers("#4A9E5B", "#FFE27A", 34, 24, 7)] },
            new(Body.Bulb(60, 62, 122), "#2E7F73") { Behind = [SoftEars("#59C2A0", 56, 0.9, 15), Fins("#C9F29A", 44, 0.9, 0)], Skin = [Belly("#C9F2C6", 0.4, 0.46)], Face = new(-0.3, 18, 0.42, Mouth: Mouth.Small, Iris: "#7FBF3B"), Front = [Sprout("#FF9CC2", 46, flower: true)] },
        ]);
}
