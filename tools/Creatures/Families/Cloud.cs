/*
 * Holds one family of eight creatures as plain data, built once when the class is first used.
 * Crest, Horn and the like return delegates here; they learn the body's measures when
 * Creature.Draw calls them. Draw paints Behind, the body with its Skin, Face and then Front, so
 * the list in which a part stands decides what it can cover.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Crowns;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Creatures.Parts.Skins;

namespace Varnok.Creatures.Families;

/// <summary>The cloud meadows: feathers, wool and sweet colours.</summary>
public static class Cloud
{
    private const string Rose = "#FF9CC2";
    private const string Sky = "#8FD3FF";
    /// <summary>
    /// Also the body colour of the first creature, so a change here recolours it together with the
    /// bellies that use the name.
    /// </summary>
    private const string Cream = "#FFF6E0";
    private const string Sun = "#FFC83D";

    /// <summary>
    /// The arguments fill First, Second, Sun and Moon by position. The first crest shows what the
    /// numbers do: 7 petals over 180 degrees stand 30 apart, and the length of 26 holds at the top
    /// but shrinks to 19.5 at either side.
    /// </summary>
    public static readonly Family All = new(
        new(Body.Cloud(50, 38, 118), Cream) { Face = new(0.1, 13, 0.36, Mouth: Mouth.Small), Skin = [Belly("#FFD9E6", 0.8, 0.5)] },
        new(Body.Round(46, 44, 120), Sky) { Behind = [Wings("#FFFFFF", 40), Tuft("#5FB4EE", 24)], Skin = [Belly(Cream)], Face = new(-0.1, 14, 0.4, Mouth: Mouth.Beak), Front = [Feet(Paint.Orange, 11)] },
        [
            new(Body.Round(48, 46, 122), "#FFE06B") { Behind = [Crest("#FF9F38", 7, 26, 24, 180, round: true)], Skin = [Belly(Cream)], Face = new(-0.08, 15, Mouth: Mouth.Beak), Front = [Feet("#FF9F38", 12)] },
            new(Body.Pear(48, 54, 120), "#FF8A5C") { Behind = [Wings("#FFD35C", 48, "#FF6B6B"), Crest("#FFD35C", 3, 36, 18, 44, round: true)], Skin = [Belly("#FFE9B8", 0.6, 0.6)], Face = new(-0.3, 15, 0.38, Mouth: Mouth.Beak), Front = [Feet("#E0763A", 13)] },
            new(Body.Pear(56, 58, 122), Sun) { Behind = [Wings("#FF7A59", 50, "#FFF0C4"), Crest("#E8503F", 7, 36, 22, 130)], Skin = [Belly(Cream, 0.6, 0.62)], Face = new(-0.32, 17, 0.38, Mouth: Mouth.Beak, Iris: "#C9502A"), Front = [Halo("#FFF6C9", 28), Feet("#E8932A", 16)] },
        ],
        [
            new(Body.Cloud(52, 42, 114), Rose) { Behind = [SoftEars("#FF7FB0", 32, -0.7, 12)], Skin = [Belly(Cream, 0.7, 0.5)], Face = new(0.06, 14, 0.36, Mouth: Mouth.Cat), Front = [Feet("#C95F8E", 12)] },
            new(Body.Round(48, 46, 124), "#B8F0DC") { Behind = [SoftEars("#B8F0DC", 60, 1, 14), Wings("#FFFFFF", 32)], Skin = [Belly("#FFD9E6")], Face = new(-0.06, 16, 0.42, Mouth: Mouth.Small, Iris: "#D45C94"), Front = [Feet("#7ACDB0", 13)] },
            new(Body.Round(54, 54, 122), "#FFFFFF") { Behind = [Crest(Rose, 5, 36, 34, 150, round: true), Wings("#CDB8FF", 44, Rose), Tail("#CDB8FF", 28, Rose)], Skin = [Belly("#FFE6F0", 0.66, 0.5)], Face = new(-0.06, 17, 0.42, Iris: "#8E5CD9"), Front = [Horn(Sun, 46), Feet("#CDB8FF", 15)] },
        ]);
}
