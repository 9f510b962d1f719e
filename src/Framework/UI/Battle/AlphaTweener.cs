using Varnok.Engine;

namespace Varnok;

/// <summary>Makes things of the world see-through while the player aims. The sender of the aim names it as its subscriber. No game uses it.</summary>
public class AlphaTweener : VelmoreBase, ISubscriber
{
    public List<MeshRenderer> renderers = [];
    public float alpha = 0.1f;

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Zoom) return;
        foreach (var renderer in renderers)
            if (renderer.Exists()) renderer.Color = renderer.Color.WithAlpha(parameters.Get<bool>() ? alpha : 1);
    }
}
