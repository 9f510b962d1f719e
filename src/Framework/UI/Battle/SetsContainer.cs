namespace Varnok;

/// <summary>Holds the sets of a cloak-room. It is reached through the object that carries it, not through the registry. No game uses it.</summary>
public class SetsContainer : StaticComponent
{
    public List<ICloakSet> sets = [];

    public List<ICloakSet> Sets => sets;

    public override StaticType StaticType => StaticType.SetsContainer;

    public override string Description
    {
        get => "[SetsContainer] ";
        set { }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }
}
