using Varnok.Engine;

namespace Varnok;

/// <summary>Colours in which a character comes. Its name is also the key of the text that players read.</summary>
public class UnitSkin
{
    public string name = "";
    public Palette palette = new();

    public string Name => name;

    /// <summary>Dresses a model and all that is below it, hidden parts too.</summary>
    public void Apply(SceneObject model)
    {
        foreach (var renderer in model.GetComponentsInChildren<ModelRenderer>(includeInactive: true)) renderer.Palette = palette;
    }
}
