namespace Varnok.Engine;

/// <summary>
/// Which clips a model plays and when: parameters that the game sets, and layers of states that follow them. Written as
/// text below "animators". A game may set parameters that a controller does not name; they are kept and change nothing.
/// </summary>
public sealed class AnimatorController : IFilled
{
    private readonly Dictionary<Skeleton, BoundController> _bound = [];
    private int[] _slots = [];

    public string Name { get; internal set; } = "";

    /// <summary>Parameters with the values that they have at first.</summary>
    public Dictionary<string, float> Floats { get; set; } = [];
    public Dictionary<string, int> Integers { get; set; } = [];
    public Dictionary<string, bool> Bools { get; set; } = [];

    /// <summary>Parameters that count in one step of the animation and are off again then.</summary>
    public List<string> Triggers { get; set; } = [];

    /// <summary>The first one moves the whole model, the others lie on it.</summary>
    public List<ControllerLayer> Layers { get; set; } = [];

    internal double[] FirstValues { get; private set; } = [];

    /// <summary>Numbers of all parameters, in the order of their values.</summary>
    internal int[] Parameters { get; private set; } = [];

    internal int[] TriggerSlots { get; private set; } = [];

    public void OnFilled()
    {
        var parameters = Floats.Select(static p => (p.Key, (double)p.Value))
            .Concat(Integers.Select(static p => (p.Key, (double)p.Value)))
            .Concat(Bools.Select(static p => (p.Key, p.Value ? 1d : 0)))
            .Concat(Triggers.Select(static name => (name, 0d))).ToArray();
        Parameters = [.. parameters.Select(static p => Animator.Id(p.Item1))];
        _slots = new int[Parameters.DefaultIfEmpty().Max() + 1];
        FirstValues = [.. parameters.Select(static p => p.Item2)];
        for (var i = 0; i < parameters.Length; i++)
        {
            ref var slot = ref _slots[Parameters[i]];
            if (slot > 0) throw new ArgumentException($"the parameter '{parameters[i].Item1}' stands here twice");
            slot = i + 1;
        }

        TriggerSlots = [.. Triggers.Select(Slot)];
        if (Layers.Count == 0) throw new ArgumentException("a controller needs a layer");
        foreach (var layer in Layers) layer.Bind(this);
    }

    /// <summary>Where the value of a parameter is kept, or -1.</summary>
    internal int Slot(int id) => (uint)id < (uint)_slots.Length ? _slots[id] - 1 : -1;

    internal int Slot(string name) => Slot(Animator.Id(name)) is >= 0 and var slot ? slot : throw new ArgumentException($"there is no parameter '{name}'");

    internal BoundController For(Skeleton skeleton)
    {
        if (!_bound.TryGetValue(skeleton, out var bound)) _bound[skeleton] = bound = new BoundController(this, skeleton);
        return bound;
    }
}
