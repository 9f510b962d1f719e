/*
 * Puts together one family of creatures from bodies, colours and parts, and draws nothing itself.
 * The field All is filled once, before its first use, and Creature.Draw later hands each part the
 * body it belongs to. Within a list the parts are drawn in order, so a later one can lie over an
 * earlier one, as the bands over the belly.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Crowns;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Creatures.Parts.Skins;

namespace Varnok.Creatures.Families;

/// <summary>The ember lands: stone, lava and smoke.</summary>
public static class Ember
{
    private const string Lava = "#FF8A2B";
    /// <summary>
    /// The feet of two creatures and the whole body of another share this colour.
    /// </summary>
    private const string Coal = "#5A4A57";
    private const string Glow = "#FFD84A";
    private const string Ash = "#8C7A86";

    /// <summary>
    /// Crystals alternate in length: 3 of 46 give 31.28, 46 and 31.28, while 5 of 48 give 48,
    /// 32.64, 48, 32.64 and 48. The crest of 3 over 60 degrees stands at -30, 0 and 30.
    /// </summary>
    public static readonly Family All = new(
        new(Body.Drop(44, 50, 118), Lava) { Skin = [Belly(Glow, 0.6, 0.6)], Face = new(0.2, 14, 0.4, Mouth: Mouth.Open, Cheeks: "#E8503F") },
        new(Body.Cushion(50, 42, 126), Ash) { Behind = [Crest(Lava, 3, 30, 26, 60)], Skin = [Cracks(Glow)], Face = new(-0.05, 15), Front = [Feet(Coal, 15)] },
        [
            new(Body.Round(50, 46, 122), "#E8452F") { Behind = [Tail("#E8452F", 34, Glow), Horns("#FFF0C4", 34, 0.5, 18, 10)], Skin = [Belly("#FFB44D")], Face = new(-0.05, 16, Mouth: Mouth.Fang), Front = [Feet("#B02A2A", 14)] },
            new(Body.Pear(52, 54, 126), "#F2A02E") { Behind = [BatWings("#D9482B", 48), Crest("#D9482B", 3, 26, 20, 40)], Skin = [Belly("#FFF0C4", 0.6, 0.6), Bands("#F7C56A", 2, 5)], Face = new(-0.28, 16, 0.38, Mouth: Mouth.Smile), Front = [Feet("#C9702A", 15)] },
            new(Body.Pear(58, 60, 124), "#C92F36") { Behind = [BatWings("#FFB02E", 46), Tail("#C92F36", 32, "#FFB02E"), Crest("#FFB02E", 5, 34, 22, 90)], Skin = [Belly("#FFD98A", 0.58, 0.64), Bands("#F2A85A", 3, 4)], Face = new(-0.32, 17, 0.36, Mouth: Mouth.Fang, Iris: "#E89A1E"), Front = [Horns("#FFF0C4", 40, 0.5, 18, 22), Feet("#8F1F2E", 17)] },
        ],
        [
            new(Body.Cloud(54, 42, 116), "#A793A8") { Skin = [Belly("#D9C8D6", 0.7, 0.5)], Face = new(0.05, 14, 0.36, Mouth: Mouth.Small, Sleepy: true), Front = [Feet(Coal, 12)] },
            new(Body.Cushion(54, 44, 130), Coal) { Behind = [Crystals("#C25BEB", 3, 46, 22, 70)], Skin = [Cracks("#E58CFF")], Face = new(-0.08, 15, 0.44, Eyes: 3), Front = [Feet("#3E3340", 16)] },
            new(Body.Cushion(62, 56, 124), "#4A3A5C") { Behind = [Crystals("#FF5FA8", 5, 48, 22, 130), Fins("#33284A", 36, -0.5, 0.3)], Skin = [Cracks("#FF9CD0")], Face = new(-0.05, 24, Eyes: 1, Mouth: Mouth.Fang, Iris: "#E0468F"), Front = [Feet("#33284A", 18)] },
        ]);
}
