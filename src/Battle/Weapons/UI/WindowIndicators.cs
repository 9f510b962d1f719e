using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.UI;

/// <summary>Shows numbers over who is hit, and labels over what is worth to be seen.</summary>
public class WindowIndicators : Window
{
    public Transform? root;

    private int _numbers;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            // A weapon's own message tells neither how much nor whom.
            case Message.Hit when parameters.Get<float>() is var damage and > 0 && parameters.Get<Transform>() is { } target:
                var camera = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Camera;
                if (camera == null || IsInView(camera.Transform.Position, target.Middle()))
                    UIItemType.ItemDamageContext.Create(root ?? Transform, camera, parameters.Get<Vector3>(), damage, target, parameters.Get<HitRole>(), parameters.Get<ColliderType>(), _numbers++);
                break;
            case Message.HighlighlerCreated:
                UIItemType.ItemLoginContext.Create(Transform, parameters);
                break;
        }
    }

    /// <summary>Numbers over a wall would tell who is behind it. What was hit may be as solid as one.</summary>
    private bool IsInView(Vector3 eye, Vector3 place)
    {
        var before = place + Vector3.Normalize(eye - place);
        return !World.Physics.Line(eye, before, World.Layers.Mask("Default", "Terrain"), triggers: false);
    }
}
