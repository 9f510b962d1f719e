using Varnok.Engine;

namespace Varnok;

/// <summary>Shows optional parts of the model above it for as long as its own object is shown.</summary>
public class WornPart : Component
{
    /// <summary>Names from the model's file, with blanks between them.</summary>
    public string parts = "";

    protected override void OnEnable() => Show();

    protected override void OnDisable() => Show();

    private void Show()
    {
        if (Object.GetComponentInParent<ModelRenderer>() is not { } renderer) return;
        renderer.Parts = string.Join(' ', renderer.Object.GetComponentsInChildren<WornPart>().Where(static part => part.Object.ActiveInHierarchy).Select(static part => part.parts));
    }
}
