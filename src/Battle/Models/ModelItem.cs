using Varnok.Engine;

namespace Varnok;

/// <summary>Something to wear.</summary>
public class ModelItem : Model
{
    public CustomizeType type;

    private ModelRenderer? skin;

    public override ModelType Type => ModelType.Item;

    public CustomizeType CustomizeType => type;

    public ModelRenderer? Skin => skin ?? GetComponent<ModelRenderer>();

    public override void Init() => skin = Object.GetComponentInChildren<ModelRenderer>();
}
