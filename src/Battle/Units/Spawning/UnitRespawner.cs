/*
 * Remembers where its object is at creation and puts it back there on Message.Respawn or a direct
 * call of Respawn. The object is reset before it is shown, and subscribers are told last.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Brings its object back on `Respawn`: where it was at first, whole, and shown. Its subscribers hear of it.</summary>
public class UnitRespawner : SenderComponent
{
    private Vector3 _initialPosition;
    private Quaternion _initialRotation;

    public void Respawn()
    {
        Log.Info($"{Object.Name} Respawn!", this);
        (Transform.Position, Transform.Rotation) = (_initialPosition, _initialRotation);
        // Otherwise the body would carry its old speed away from the starting place.
        GetComponent<Body>()?.Velocity = Vector3.Zero;
        GetComponent<ICrashable>()?.Restore();
        Object.SetActive(true);
        Event(Message.Respawn, true);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Respawn) Respawn();
    }

    protected override void OnCreate() => (_initialPosition, _initialRotation) = (Transform.Position, Transform.Rotation);

    protected override void OnStart()
    {
        if (GetComponent<IHitPointsSystem>() is ISubscriber hitPoints) AddSubscriber(hitPoints);
    }
}
