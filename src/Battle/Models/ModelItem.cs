/*
 * Gives a wearable model its clothing kind and its renderer: Init looks among the children, and
 * until it finds one Skin asks GetComponent on each read.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Something to wear.</summary>
public class ModelItem : Model
{
    public CustomizeType type;

    private ModelRenderer? _skin;

    public override ModelType Type => ModelType.Item;

    public CustomizeType CustomizeType => type;

    public ModelRenderer? Skin => _skin ?? GetComponent<ModelRenderer>();

    public override void Init() => _skin = Object.GetComponentInChildren<ModelRenderer>();
}
