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

    private bool _effectCrownEnabled;
    private Transform? _effectCrown;
    private Palette? _material;
    private DataUnitHaslow? _dataUnit;
    private bool _hq;

    public Transform? CrownRoot => crownRoot;

    public Palette? Material => _material;

    public void SetData(DataUnitHaslow? dataUnit, Palette? material)
    {
        (_dataUnit, _material) = (dataUnit, material);
        Apply();
    }

    public void Apply()
    {
        if (renderer == null) return;
        SetMaterial(_material);
        if (_dataUnit?.Reference is not { } row) return;
        renderer.Model = _hq ? row.meshHQ ?? row.mesh : row.mesh;
        renderer.Parts = row.parts;
    }

    public void SetQuality(bool hq)
    {
        _hq = hq;
        Apply();
    }

    public void SetMaterial(Palette? material) => renderer?.Palette = material;

    /// <summary>Only leaders are ever crowned, so the crown is made for the first time that it is needed.</summary>
    public void EnableCrown(bool enable)
    {
        if (enable == _effectCrownEnabled) return;
        _effectCrownEnabled = enable;
        if (enable && _effectCrown is not { Object.IsDestroyed: false })
        {
            crownRoot ??= renderer?.Bone("hat") ?? Transform;
            _effectCrown = Effects?.Play(effectCrownId, crownRoot, true);
        }

        _effectCrown?.Object.SetActive(enable);
    }
}
