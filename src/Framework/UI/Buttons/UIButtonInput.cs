using Varnok.Engine;

namespace Varnok;

/// <summary>A button on the screen that works like a key: who listens to the input hears it go down, stay down and go up. No game uses it.</summary>
public class UIButtonInput : UIButtonBase
{
    public ButtonKey buttonKey = ButtonKey.None;
    public Pointer? trigger;

    private bool _pressed;

    public override void Init()
    {
        base.Init();
        trigger ??= Object.GetOrAdd<Pointer>();
        trigger.Down += _ => OnDown();
        trigger.Up += _ => OnUp();
    }

    public void OnDown()
    {
        _pressed = true;
        Send(ButtonMode.Down);
    }

    public void OnUp()
    {
        _pressed = false;
        Send(ButtonMode.Up);
    }

    protected override void OnFrame()
    {
        if (_pressed) Send(ButtonMode.Press);
    }

    private void Send(ButtonMode mode) => ExtensionsBase.Event(StaticType.Input, Message.Button, buttonKey, mode);
}
