/*
 * Keeps the creatures of one family ready for drawing, as bodies with lists of delegates. A ring
 * is made of two parts: its rear half goes into Behind and its front half into Front, with body
 * and face drawn between them. Both need the same reach, or their ends don't meet. Sparks take
 * places in the picture itself and don't move with the body.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Crowns;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Creatures.Parts.Skins;

namespace Varnok.Creatures.Families;

/// <summary>The sea of stars: rings, light and things with more eyes than needed.</summary>
public static class Star
{
    private const string Violet = "#8A5CF0";
    /// <summary>
    /// Both halves of the second creature's ring take this name and so stay alike.
    /// </summary>
    private const string Cyan = "#5FF0E6";
    private const string Pink = "#FF6FD0";
    private const string Deep = "#2E2A6B";

    /// <summary>
    /// Crests that go nearly all round leave a gap below: 12 spikes over 330 degrees stand 30
    /// apart, with 30 free at the bottom. A spread of 360 would put the first and the last on the
    /// same spot. The ring with reach 1.5 on a body of width 48 extends 72 to either side.
    /// </summary>
    public static readonly Family All = new(
        new(Body.Star(56, 112), "#FFE46B") { Skin = [Belly("#FFF6C2", 0.7, 0.4)], Face = new(0, 13, 0.4, Mouth: Mouth.Small) },
        new(Body.Round(48, 48, 112), Violet) { Behind = [Ring(Cyan, 1.5, false), Feelers(Violet, Cyan, 34, 22, 8)], Skin = [Skins.Night("#D9C8FF")], Face = new(-0.16, 15, 0.4), Front = [Ring(Cyan, 1.5, true)] },
        [
            new(Body.Drop(46, 52, 118), "#FF7A3D") { Behind = [Crest("#FFD84A", 5, 34, 24, 100)], Skin = [Belly("#FFE9A8", 0.6, 0.56)], Face = new(0.14, 15, 0.42, Mouth: Mouth.Open), Front = [Sparks("#FFE46B", 11, (34, 74), (168, 100))] },
            new(Body.Round(52, 52, 114), "#F2B82E") { Behind = [Crest("#FF8A2B", 12, 28, 24, 330), Fins("#E0662B", 30, 0.6)], Skin = [Belly("#FFF0B8")], Face = new(-0.04, 16, 0.4, Mouth: Mouth.Smile, Iris: "#C9502A") },
            new(Body.Round(56, 56, 112), "#E8384F") { Behind = [Crest("#FFD84A", 14, 36, 24, 334), Ring("#FFF6C9", 1.44, false)], Skin = [Belly("#FFA05C", 0.7, 0.56), Cracks("#FFD84A")], Face = new(-0.14, 18, 0.4, Mouth: Mouth.Fang, Iris: "#F2A02E"), Front = [Ring("#FFF6C9", 1.44, true), Horns("#FFF6C9", 36, 0.4, 16, 18)] },
        ],
        [
            new(Body.Bell(48, 48, 104), "#3FC9C9") { Behind = [Tentacles("#2A8FB5", 3, 44), Feelers("#3FC9C9", Pink, 32, 26, 8)], Face = new(0, 13, 0.46, Eyes: 3, Mouth: Mouth.Small) },
            new(Body.Bulb(54, 56, 114), "#B9F26B") { Behind = [Feelers("#B9F26B", Violet, 34, 30, 9), Fins("#7FC93F", 26, 0.4, 0.3)], Skin = [Spots("#8FD94A", 8)], Face = new(-0.26, 24, Eyes: 1, Mouth: Mouth.Open, Iris: Violet), Front = [Feet("#7FC93F", 13)] },
            new(Body.Bell(62, 62, 100), Deep) { Behind = [Tentacles(Pink, 5, 44), Wings("#5B4FC9", 40), Crystals(Cyan, 3, 38, 18, 60)], Skin = [Skins.Night(Cyan)], Face = new(-0.02, 17, 0.42, Eyes: 3, Mouth: Mouth.Smile, Iris: Pink) },
        ]);
}
