using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets what is seen of a ship rise and fall with the sea, and lean out of its curves.</summary>
public class Rocking : Component
{
    private const float MostLean = 16;
    private const float LeastWay = 1.5f;

    /// <summary>How high it rises, and by how many degrees it rolls.</summary>
    public float height = 0.08f;

    public float roll = 3;

    /// <summary>Plays while the ship makes way.</summary>
    public ParticleEffect? wake;

    /// <summary>Who works meanwhile: their number "Way" is 1.</summary>
    public Animator[] crew = [];

    private Vector3 _place;
    private float _phase;
    private float _heading;
    private float _lean;
    private bool _makesWay;

    private SceneObject Ship => Object.Parent ?? Object;

    private float Heading => Angles.ToEuler(Ship.Transform.Rotation).Y;

    protected override void OnStart()
    {
        _place = Transform.LocalPosition;
        _phase = World.Random.Range(0, 10f);
        _heading = Heading;
    }

    protected override void OnFrame()
    {
        var delta = World.Time.Delta;
        if (delta <= 0) return;
        _phase += delta;
        var turn = MathF.IEEERemainder(Heading - _heading, 360) / delta;
        _heading = Heading;
        _lean += (Math.Clamp(turn * 0.25f, -MostLean, MostLean) - _lean) * Math.Min(1, delta * 2);
        Transform.LocalPosition = _place + new Vector3(0, height * MathF.Sin(_phase * 1.7f), 0);
        Transform.LocalEuler = new Vector3(roll * 0.5f * MathF.Sin((_phase * 1.3f) + 1), 0, _lean + (roll * MathF.Sin(_phase)));
        if (wake != null) Trail((Ship.GetComponent<Body>()?.Velocity.Length() ?? 0) > LeastWay);
    }

    private void Trail(bool value)
    {
        if (_makesWay == value) return;
        _makesWay = value;
        if (value) wake!.Play();
        else wake!.Stop();
        foreach (var sailor in crew) sailor.SetFloat("Way", value ? 1 : 0);
    }
}
