using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Removes what is listed as soon as somebody of a layer comes in, once. No game uses it.</summary>
public class PhysicsLayerDestroyer : Component
{
    public string layer = "";

    /// <summary>Seconds until it happens.</summary>
    public float time;

    public SceneObject[] objects = [];
    public Body[] rigidbodies = [];
    public Collider[] colliders = [];

    private bool _destroyed;

    protected override void OnTriggerEnter(Collider other)
    {
        if (_destroyed || layer.Length == 0 || World.Layers.Name(other.Object.Layer) != layer) return;
        _destroyed = true;

        // What waits must not end with this object, which may be hidden meanwhile.
        if (VelmoreBase.Coroutines is { } host) host.StartStaticCoroutine(this, Remove());
        else StartRoutine(Remove());
    }

    private IEnumerator Remove()
    {
        if (time > 0) yield return new WaitSeconds(time);
        foreach (var item in objects) item.Destroy();
        foreach (var body in rigidbodies) body.DestroyComponent();
        foreach (var collider in colliders) collider.DestroyComponent();
    }
}
