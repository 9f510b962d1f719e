using Varnok.Engine;

namespace Varnok;

/// <summary>Tells everybody that the player's unit is there, and opens the battle.</summary>
public class UnitsContainer : StaticBehaviour
{
    public override StaticType StaticType => StaticType.UnitsContainer;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.UnitInstantiated) return;
        Event(Message.VennicChase, parameters.Get<Transform>());
        Pages.Open(Page.Battle);
    }

    protected override void OnStart() => Listen(StaticType.UnitsLoader);
}
