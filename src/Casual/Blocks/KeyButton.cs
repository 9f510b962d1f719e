using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>Makes a button of the screen do what a key does.</summary>
public class KeyButton : Component
{
    public ButtonKey key;

    protected override void OnStart() => GetComponent<Button>()?.OnPress(() =>
    {
        ExtensionsBase.Event(StaticType.Input, Message.Button, key, ButtonMode.Down);
        ExtensionsBase.Event(StaticType.Input, Message.Button, key, ButtonMode.Up);
    });
}
