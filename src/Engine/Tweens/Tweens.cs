using System.Numerics;

namespace Varnok.Engine;

/// <summary>Runs the tweens of the game, once a frame.</summary>
public sealed class Tweens
{
    private readonly World _world;
    private readonly List<Tween> _running = [];

    internal Tweens(World world) => _world = world;

    /// <summary>Factor on the speed of all tweens.</summary>
    public float Speed { get; set; } = 1;

    public ValueTween<float> To(Func<float> get, Action<float> set, float end, float seconds) =>
        Add(new ValueTween<float>(get, set, end, seconds, static (a, b, t) => a + ((b - a) * t), static (a, b) => a + b));

    public ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        Add(new ValueTween<Vector2>(get, set, end, seconds, Vector2.Lerp, static (a, b) => a + b));

    public ValueTween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        Add(new ValueTween<Vector3>(get, set, end, seconds, Vector3.Lerp, static (a, b) => a + b));

    public ValueTween<Color> To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        Add(new ValueTween<Color>(get, set, end, seconds, Color.Lerp, static (a, b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A)));

    /// <summary>The same for any other kind of value: says how two are mixed, and how an offset is added to one.</summary>
    public ValueTween<T> To<T>(Func<T> get, Action<T> set, T end, float seconds, Mix<T> mix, Func<T, T, T> add) =>
        Add(new ValueTween<T>(get, set, end, seconds, mix, add));

    /// <summary>Moves an object to a place below its parent.</summary>
    public ValueTween<Vector3> Move(Transform target, Vector3 end, float seconds)
    {
        var tween = To(() => target.LocalPosition, value => target.LocalPosition = value, end, seconds);
        tween.Target = target.Object;
        return tween;
    }

    /// <summary>Brings an object to a size.</summary>
    public ValueTween<Vector3> Scale(Transform target, Vector3 end, float seconds)
    {
        var tween = To(() => target.LocalScale, value => target.LocalScale = value, end, seconds);
        tween.Target = target.Object;
        return tween;
    }

    /// <summary>Turns an object about its z axis, in degrees.</summary>
    public ValueTween<float> Rotate(Transform target, float end, float seconds)
    {
        var tween = To(() => target.LocalEuler.Z, value => target.LocalEuler = target.LocalEuler with { Z = value }, end, seconds);
        tween.Target = target.Object;
        return tween;
    }

    public TweenSequence Sequence(params ReadOnlySpan<Tween> parts)
    {
        var sequence = Add(new TweenSequence());
        foreach (var part in parts) sequence.Append(part);
        return sequence;
    }

    /// <summary>Plays a tween again from its start, also one that has ended.</summary>
    public void Restart(Tween tween) => GoTo(tween, 0);

    /// <summary>Goes on from another time of a tween.</summary>
    public void GoTo(Tween tween, float seconds)
    {
        tween.Reset();
        if (!_running.Contains(tween)) _running.Add(tween);
        tween.Step(tween.Speed > 0 ? seconds / tween.Speed : 0);
    }

    /// <summary>Stops all tweens of an object where they are.</summary>
    public void KillAll(SceneObject target)
    {
        foreach (var tween in _running) tween.KillFor(target);
    }

    internal void Step()
    {
        // What a tween's call makes begins with the next step.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = _running[i];
            if (tween.IsPart || tween.IsDone) continue;
            try
            {
                tween.Step(_world.Time.InterfaceDelta * Speed);
            }
            catch (Exception fault)
            {
                tween.Kill();
                Log.Fault(fault, tween.Target);
            }
        }

        _running.RemoveAll(static tween => tween.IsPart || tween.IsDone);
    }

    private T Add<T>(T tween) where T : Tween
    {
        _running.Add(tween);
        return tween;
    }
}
