using Varnok.Engine;

namespace Varnok;

/// <summary>The effect of an object's moment.</summary>
public class EffectSetting
{
    public string name = "";

    [EffectSelector]
    public int id = -1;

    /// <summary>Where the effect appears.</summary>
    public List<Transform> points = [];

    /// <summary>Hangs the effect on its place, so that it moves along.</summary>
    public bool setParent;

    public EffectTarget target = EffectTarget.Shot;

    public EffectSetting() { }

    public EffectSetting(EffectTarget target, int id, Transform[] points)
    {
        this.target = target;
        this.id = id;
        this.points = [.. points];
    }

    public void SetEfect(int id) => this.id = id;

    public void Init(Transform node)
    {
        if (points.Count == 0) points.Add(node);
    }

    /// <summary>Plays at the object that the parameters name, else at every place.</summary>
    public void Play(params object?[] parameters)
    {
        if (VelmoreBase.Effects is not { } effects) return;
        if (parameters.Get<Transform>() is { } node)
        {
            effects.Play(id, node, setParent);
            return;
        }

        foreach (var point in points) effects.Play(id, point, setParent);
    }
}
