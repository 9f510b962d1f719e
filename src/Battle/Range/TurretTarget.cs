using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Lets the turrets of vehicles find its unit as long as that stands.</summary>
public class TurretTarget : VelmoreBase, ISubscriber
{
    public void Reaction(Message message, object?[] parameters)
    {
        if (GetComponent<IUnitController>() is not { } unit) return;
        if (message == Message.Destroy) GameManager?.RemoveController(unit);
        if (message == Message.Respawn) GameManager?.AddController(unit);
    }

    protected override void OnStart()
    {
        Reaction(Message.Respawn, []);
        GetComponent<HitPointsSystem>()?.AddSubscriber(this);
    }
}
