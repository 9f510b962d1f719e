using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Shows numbers over who is hit, and labels over what is worth to be seen.</summary>
public class WindowIndicators : Window
{
    public Transform? root;

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            // A weapon's own message tells neither how much nor whom.
            case Message.Hit when parameters.Get<float>() is var damage and > 0 && parameters.Get<Transform>() is { } target:
                UIItemType.ItemDamageContext.Create(root ?? Transform, ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Camera, parameters.Get<Vector3>(), damage, target);
                break;
            case Message.HighlighlerCreated:
                UIItemType.ItemLoginContext.Create(Transform, parameters);
                break;
        }
    }
}
