using Varnok.Engine;

namespace Varnok;

/// <summary>Shows optional parts of the model above it for as long as its own object is shown, once somebody dresses the model.</summary>
public class WornPart : Component
{
    /// <summary>Names from the model's file, with blanks between them.</summary>
    public string parts = "";

    /// <summary>Shows what all objects below the model say. Until then it wears what belongs to its skin.</summary>
    public static void Dress(SceneObject character)
    {
        var worn = character.GetComponentsInChildren<WornPart>();
        if (worn.Count > 0 && character.GetComponentInParent<ModelRenderer>() is { } model) model.Parts = string.Join(' ', worn.Select(static part => part.parts));
    }

    protected override void OnEnable() => Change();

    protected override void OnDisable() => Change();

    private void Change()
    {
        if (Object.GetComponentInParent<CustomizationParts>() is { Inited: true } character) Dress(character.Root.Object);
    }
}
