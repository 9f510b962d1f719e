/*
 * Makes up one family of creatures, two in common and three on each of two branches. Lists that a
 * creature leaves out stay empty, as Creature gives them an empty default, so the first one has no
 * Front. The parts hold no picture; Creature.Draw calls them with a fresh canvas each time.
 */
using Varnok.Creatures.Parts;
using Varnok.Ships.Drawing;
using static Varnok.Creatures.Parts.Crowns;
using static Varnok.Creatures.Parts.Limbs;
using static Varnok.Creatures.Parts.Skins;

namespace Varnok.Creatures.Families;

/// <summary>The morning tide: soft things with fins, feelers and shells, in water colours and coral.</summary>
public static class Tide
{
    private const string Aqua = "#4FD3D8";
    /// <summary>
    /// Body of one creature and second colour on the feelers of the next, so both change together.
    /// </summary>
    private const string Coral = "#FF7F6B";
    private const string Sand = "#FFE0A3";
    private const string Deep = "#2B7FC4";

    /// <summary>
    /// The shell has its centre 26 above that of its body, at 102; with a radius of 52 it rises to
    /// 50, well over the body's top at 78. Night needs no class name here, as no constant in this
    /// class hides it. The five golden crest spikes over 110 degrees stand 27.5 apart.
    /// </summary>
    public static readonly Family All = new(
        new(Body.Drop(44, 46, 118), Aqua) { Behind = [Fluke(Deep, 30)], Skin = [Belly("#C9F7F2")], Face = new(0.05, 14, Mouth: Mouth.Small) },
        new(Body.Round(52, 48, 112), "#5FC9A8") { Behind = [Fins("#2F9C8A", 32, 0.5), Crest("#2F9C8A", 3, 26, 26, 60, round: true)], Skin = [Belly("#D9F7DE"), Spots("#3BA98F")], Face = new(-0.05, 16) },
        [
            new(Body.Cushion(54, 46, 122), Coral) { Behind = [Fins("#E4573F", 34, 0.9, -0.1), Feelers(Coral, Sand, 34, 30, 9)], Skin = [Belly(Sand), Spots("#E4573F")], Face = new(-0.05, 15, Mouth: Mouth.Cat), Front = [Feet("#E4573F", 14)] },
            new(Body.Round(48, 50, 128), "#FFB44D") { Behind = [Shell("#F0764E", 52, -22, 26), Feelers("#FFB44D", Coral, 36, 28, 8)], Skin = [Belly("#FFF0C4")], Face = new(-0.1, 16), Front = [Feet("#F09A32", 15)] },
            new(Body.Pear(60, 62, 120), "#F2634F") { Behind = [Tail("#F2634F", 34, Paint.Gold), Fins("#C93E3B", 40, 0.7), Crest(Paint.Gold, 5, 34, 24, 110)], Skin = [Belly(Sand, 0.56, 0.62), Bands("#FFC98A", 2, 5)], Face = new(-0.32, 16, 0.34, Mouth: Mouth.Open), Front = [Horns(Sand, 34, 0.4)] },
        ],
        [
            new(Body.Bell(52, 46, 100), "#9E8BF0") { Behind = [Tentacles("#7A63D8", 4, 40)], Skin = [Hood("#B9AAF7", 0.24)], Face = new(0.02, 15, Mouth: Mouth.Small) },
            new(Body.Round(50, 46, 114), "#4C8FE0") { Behind = [Fluke("#2F62B5", 44), Fins("#2F62B5", 42, 0.1, 0.2)], Skin = [Belly("#D6EBFF", 0.7, 0.6)], Face = new(-0.12, 14, 0.5, Mouth: Mouth.Smile), Front = [Lamp("#FFF08A", 40)] },
            new(Body.Bell(62, 56, 98), "#3D5FC4") { Behind = [Tentacles("#6FE3E6", 5, 52), SoftEars("#6FE3E6", 46, -0.9, 13)], Skin = [Hood("#5A7FE0", 0.2), Night("#A6F3F0")], Face = new(0.02, 17, 0.4, Mouth: Mouth.Open, Iris: "#2FB5C9"), Front = [Halo("#A6F3F0", 30)] },
        ]);
}
