namespace Varnok.Engine;

/// <summary>The model that an animated component moves: the first one on its object or below.</summary>
internal sealed class PosedModel(Component owner)
{
    private ModelRenderer? _renderer;

    public Pose? Pose { get; private set; }

    /// <summary>False while nobody can tell how the model stands. The first pose is always needed: the next picture may show it.</summary>
    public bool IsNeeded => Pose!.Version < 2 || _renderer!.IsSeen || _renderer.IsRidden;

    /// <summary>True if there is a model with bones; <paramref name="isNew"/> if it is another one than before.</summary>
    public bool Find(out bool isNew)
    {
        isNew = false;
        if (!_renderer.Exists()) _renderer = owner.Object.GetComponentInChildren<ModelRenderer>(includeInactive: true);
        if (_renderer?.Model is not { } model) return false;
        if (_renderer.Pose != null && _renderer.Pose == Pose) return true;
        isNew = Pose == null || !Pose.Skeleton.Equals(model.Skeleton);
        if (isNew) Pose = new Pose(model.Skeleton);
        _renderer.Pose = Pose;
        return true;
    }
}
