/*
 * Casts a ray each frame from the camera, or from its own transform without one, and sends
 * Highlighted to the UI only when the thing hit changes.
 */
using Varnok.Engine;

namespace Varnok.HIGHLIGHTING;

/// <summary>Tells the interface at whom the player looks, so that his name shows.</summary>
public class RaycastHighlighter : SenderComponent
{
    private const float Reach = 500;

    public Transform? camera;
    public LayerMask mask;

    private IHighlightable? _seen;

    protected override void OnStart()
    {
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    protected override void OnFrame()
    {
        var ray = (camera ?? Transform).AimRay();
        var found = World.Physics.Ray(ray.Origin, ray.Direction, out var hit, Reach, mask) ? hit.Collider.Object.Root.GetComponent<IHighlightable>() : null;
        if (found == _seen) return;
        // Highlighted without an argument ends the old one first, so going straight from one
        // target to another sends two events.
        if (_seen != null) Event(Message.Highlighted);
        _seen = found;
        if (_seen != null) Event(Message.Highlighted, _seen);
    }
}
