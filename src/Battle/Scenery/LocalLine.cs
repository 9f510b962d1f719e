using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>Shows the way that a weapon's shot would take, from its preparation to the shot.</summary>
public class LocalLine : Component, ISubscriber
{
    private const float Seconds = 10;

    public WeaponBehavior? weapon;

    private LineRenderer? line;

    public string Description
    {
        get => "[Weapon]";
        set { }
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.WeaponPrepared:
                if (!line.Exists()) line = Lines.Create(Transform, 1, Lines.Red, Lines.Red, Seconds);
                line.Enabled = true;
                if (parameters.Get<Vector3[]>() is { } points) line.Points = [.. points];
                break;
            case Message.WeaponUsed when line.Exists():
                line.Enabled = false;
                break;
        }
    }

    protected override void OnStart()
    {
        weapon?.AddSubscriber(this);
        weapon?.AddSubscriberToWeapon(this);
    }

    protected override void OnDestroy()
    {
        weapon?.RemoveSubscriber(this);
        weapon?.Weapon?.RemoveSubscriber(this);
    }
}
