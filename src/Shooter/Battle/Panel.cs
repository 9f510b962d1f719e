namespace Varnok.UI;

/// <summary>Something that stands on the screen all through a battle, and shows what the interface's hub tells it.</summary>
public abstract class Panel : UIBase, ISubscriber
{
    public abstract void Reaction(Message message, object?[] parameters);

    protected override void OnStart() => Listen(StaticType.UI);
}
