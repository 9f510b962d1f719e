namespace Varnok.Tests;

/// <summary>Stands for the interface hub: passes on what it is handed.</summary>
public sealed class Hub : StaticBehaviour
{
    public override StaticType StaticType => StaticType.UI;

    public override void Reaction(Message message, object?[] parameters) => Event(message, parameters);
}
