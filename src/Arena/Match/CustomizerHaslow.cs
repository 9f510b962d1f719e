using Varnok.Engine;

namespace Varnok;

/// <summary>Dresses a unit's model, and crowns it while its group is the largest.</summary>
public class CustomizerHaslow : VelmoreBase
{
    public ModelRenderer? renderer;

    /// <summary>Where the crown sits; made with the first one.</summary>
    public Transform? crownRoot;

    [EffectSelector]
    public int effectCrownId = -1;

    private bool effectCrownEnabled;
    private Transform? effectCrown;
    private Palette? material;
    private DataUnitHaslow? dataUnit;
    private bool hq;

    public Transform? CrownRoot => crownRoot;

    public Palette? Material => material;

    public void SetData(DataUnitHaslow? dataUnit, Palette? material)
    {
        (this.dataUnit, this.material) = (dataUnit, material);
        Apply();
    }

    public void Apply()
    {
        if (renderer == null) return;
        SetMaterial(material);
        if (dataUnit?.Reference is not { } row) return;
        renderer.Model = hq ? row.meshHQ ?? row.mesh : row.mesh;
        renderer.Parts = row.parts;
    }

    public void SetQuality(bool hq)
    {
        this.hq = hq;
        Apply();
    }

    public void SetMaterial(Palette? material) => renderer?.Palette = material;

    /// <summary>Only leaders are ever crowned, so the crown is made for the first time that it is needed.</summary>
    public void EnableCrown(bool enable)
    {
        if (enable == effectCrownEnabled) return;
        effectCrownEnabled = enable;
        if (enable && effectCrown is not { Object.IsDestroyed: false })
        {
            crownRoot ??= renderer?.Bone("hat") ?? Transform;
            effectCrown = Effects?.Play(effectCrownId, crownRoot, true);
        }

        effectCrown?.Object.SetActive(enable);
    }
}
