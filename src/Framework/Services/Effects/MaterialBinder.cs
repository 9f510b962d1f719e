using Varnok.Engine;

namespace Varnok;

/// <summary>The effect that a hit makes on a material.</summary>
public class MaterialBinder
{
    public string name = "";
    public SurfaceMaterial? material;
    public HitType hit = HitType.None;

    [EffectSelector]
    public int id;

    public int ID => id;
    public string Name => name;
    public SurfaceMaterial? Material => material;
    public HitType Hit => hit;
}
