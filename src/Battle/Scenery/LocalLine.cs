using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>Shows the way that a weapon's shot would take, from its preparation to the shot.</summary>
public class LocalLine : VelmoreBase, ISubscriber
{
    private const float Seconds = 10;
    private const int RingPoints = 24;

    public WeaponBehavior? weapon;
    public Color color = Lines.Red;

    /// <summary>At the muzzle, and where it ends: far away one sees only what is wide.</summary>
    public float width = 0.03f;
    public float endWidth = 0.03f;

    /// <summary>Radius of the ring where the way ends; 0 for none.</summary>
    public float ring;

    private LineRenderer? _line;
    private LineRenderer? _end;

    public override string Description
    {
        get => "[Weapon]";
        set { }
    }

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.WeaponPrepared:
                _line = Shown(_line);
                if (parameters.Get<Vector3[]>() is not { } points) break;
                _line.Points = [.. points];
                if (ring <= 0) break;
                _end = Shown(_end);
                (_end.Width, _end.Points) = (endWidth, RingAround(points[^1]));
                break;
            case Message.WeaponUsed:
                Hide();
                break;
        }
    }

    protected override void OnStart()
    {
        weapon?.AddSubscriber(this);
        weapon?.AddSubscriberToWeapon(this);
    }

    /// <summary>The weapon was put away.</summary>
    protected override void OnDisable() => Hide();

    private LineRenderer Shown(LineRenderer? known)
    {
        if (!known.Exists())
        {
            known = Lines.Create(Transform, 1, color, color, Seconds);
            (known.Width, known.EndWidth) = (width, endWidth);
        }

        known.Enabled = true;
        return known;
    }

    private void Hide()
    {
        if (_line.Exists()) _line.Enabled = false;
        if (_end.Exists()) _end.Enabled = false;
    }

    private List<Vector3> RingAround(Vector3 place)
    {
        var points = new List<Vector3>(RingPoints + 1);
        for (var i = 0; i <= RingPoints; i++)
        {
            var angle = MathF.Tau * i / RingPoints;
            points.Add(place + new Vector3(MathF.Cos(angle) * ring, 0.05f, MathF.Sin(angle) * ring));
        }

        return points;
    }
}
