using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.EFFECTS;

/// <summary>Shows the shots of the weapon that it sits on: a streak from the muzzle to where each one ends.</summary>
public class Tracer : VelmoreBase, ISubscriber
{
    public Color color = Color.White;
    public float width = 0.06f;
    public float length = 4;

    /// <summary>Way in a second.</summary>
    public float speed = 160;

    private WeaponBehavior? _weapon;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.WeaponUsed || _weapon?.Weapon is not RayWeapon ray) return;
        var line = new SceneObject("Tracer").AddComponent<LineRenderer>(l => (l.Width, l.EndWidth, l.Colors) = (width / 4, width, [color.WithAlpha(0), color]));
        line.Object.AddComponent<Streak>(streak => (streak.Start, streak.End, streak.Length, streak.Speed, streak.Line) = (ray.Point.Position, ray.Impact, length, speed, line));
    }

    protected override void OnStart()
    {
        _weapon = Object.GetComponentInParent<WeaponBehavior>();
        _weapon?.AddSubscriber(this);
    }
}

/// <summary>A line that flies from one point to another and is gone.</summary>
public sealed class Streak : Component
{
    private float _way;

    public Vector3 Start { get; set; }
    public Vector3 End { get; set; }
    public float Length { get; set; }
    public float Speed { get; set; }
    public LineRenderer Line { get; set; } = null!;

    protected override void OnCreate()
    {
        // It is seen in the frame of the shot.
        _way = Length;
        Show();
    }

    protected override void OnFrame()
    {
        _way += World.Time.Delta * Speed;
        if (_way - Length > Vector3.Distance(Start, End)) Object.Destroy();
        else Show();
    }

    private void Show()
    {
        var whole = MathF.Max(Vector3.Distance(Start, End), 0.01f);
        Line.Points = [Vector3.Lerp(Start, End, Math.Clamp((_way - Length) / whole, 0, 1)), Vector3.Lerp(Start, End, Math.Clamp(_way / whole, 0, 1))];
    }
}
