namespace Varnok.Engine;

/// <summary>
/// Lets its object ride on a bone or socket of the model on the object above: for what a template holds in a hand or wears.
/// Where it sits on the bone is said by the objects below it.
/// </summary>
public sealed class OnBone : Component
{
    static OnBone() => ContentCheck.AddRule(static component => component is OnBone { Problem: { } problem } ? [problem] : []);

    public string Bone { get; set; } = "";

    private ModelRenderer? Renderer => Object.Parent?.GetComponent<ModelRenderer>();

    private string? Problem => Renderer is not { Model: { } model } ? "there is no model on the object above"
        : model.Skeleton.Has(Bone) ? null : $"{model} has no bone or socket '{Bone}'";

    protected internal override void OnCreate()
    {
        if (Problem is { } problem) Log.Error($"{this}: {problem}", this);
        else Renderer!.Carry(Bone, Transform);
    }
}
