using System.Collections.Concurrent;
using System.Numerics;

namespace Varnok.Engine;

/// <summary>What a layer of an animator plays. <see cref="Time"/> counts rounds: 2.5 is the middle of the third.</summary>
public readonly record struct PlayingState(string Name, int Id, float Time, float Length);

/// <summary>
/// Moves the model on its object as a controller says. The game sets parameters by name or by <see cref="Id"/>, and may lead
/// hands and feet to places.
/// </summary>
public sealed class Animator : Component, IAnimated
{
    /// <summary>Seconds in which the measured speed follows a change.</summary>
    private const float SpeedLag = 0.08f;

    private static readonly ConcurrentDictionary<string, int> Ids = new();
    private static readonly int SpeedId = Id(nameof(GroundSpeed));

    private static int _lastId;

    private readonly PosedModel _model;
    private AnimatorController? _controller;
    private LayerPlayer[] _layers = [];
    private double[] _values = [];
    private Dictionary<int, double>? _others;
    private IkAim[]? _aims;
    private Vector3 _lastPlace = new(float.NaN);

    public Animator() => _model = new PosedModel(this);

    private struct IkAim
    {
        public float Weight;
        public float TurnWeight;
        public Vector3 Place;
        public Quaternion Turn;
    }

    /// <summary>May be changed at any time; parameters keep their values by name.</summary>
    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            if (_controller == value) return;
            var old = _controller;
            var oldValues = _values;
            _controller = value;
            _values = value?.FirstValues.ToArray() ?? [];
            if (old != null)
            {
                foreach (var id in old.Parameters) Set(id, oldValues[old.Slot(id)]);
            }

            foreach (var (id, set) in _others ?? [])
                if (value?.Slot(id) is >= 0 and var slot) _values[slot] = set;
            foreach (var trigger in value?.TriggerSlots ?? []) _values[trigger] = 0;
            _layers = [];
        }
    }

    /// <summary>The clips have posed the model, hands and feet are led next: the moment to say where to.</summary>
    public event Action? Posed;

    /// <summary>Factor on the pace of everything.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How the model stands; null while there is no model.</summary>
    public Pose? Pose => _model.Pose;

    /// <summary>True as soon as model and controller are there and play.</summary>
    public bool IsReady => _layers.Length > 0;

    /// <summary>How fast the object moves over the ground, measured. A controller that has a parameter of this name gets it.</summary>
    public float GroundSpeed { get; private set; }

    /// <summary>The number of a name of a parameter or state, for whoever sets it often. The same for all controllers.</summary>
    public static int Id(string name) => Ids.GetOrAdd(name, static _ => Interlocked.Increment(ref _lastId));

    public void SetFloat(string name, float value) => Set(Id(name), value);
    public void SetFloat(int id, float value) => Set(id, value);
    public void SetInteger(string name, int value) => Set(Id(name), value);
    public void SetInteger(int id, int value) => Set(id, value);
    public void SetBool(string name, bool value) => Set(Id(name), value ? 1 : 0);
    public void SetBool(int id, bool value) => Set(id, value ? 1 : 0);

    /// <summary>Counts in the next step of the animation, and is over then.</summary>
    public void SetTrigger(string name) => Set(Id(name), 1);
    public void SetTrigger(int id) => Set(id, 1);

    public float GetFloat(string name) => (float)Get(Id(name));
    public float GetFloat(int id) => (float)Get(id);
    public int GetInteger(string name) => (int)Get(Id(name));
    public int GetInteger(int id) => (int)Get(id);
    public bool GetBool(string name) => Get(Id(name)) != 0;
    public bool GetBool(int id) => Get(id) != 0;

    /// <summary>True if the controller knows the parameter.</summary>
    public bool HasParameter(string name) => HasParameter(Id(name));
    public bool HasParameter(int id) => _controller?.Slot(id) >= 0;

    /// <summary>Goes to a state at once, from a share of its clip on.</summary>
    public void Play(string state, int layer = 0, float time = 0) => Play(Id(state), layer, time);

    public void Play(int state, int layer = 0, float time = 0)
    {
        if (!Prepare() || (uint)layer >= (uint)_layers.Length) return;
        if (_layers[layer].Find(state) is >= 0 and var number) _layers[layer].Play(number, time, 0);
    }

    public PlayingState State(int layer = 0)
    {
        if (!Prepare() || (uint)layer >= (uint)_layers.Length) return default;
        var playing = _layers[layer];
        return new PlayingState(playing.State.Name, playing.State.Id, playing.Time, playing.Length);
    }

    /// <summary>How far a hand or foot is led to its place and turn, 0 to 1. It stays so until it is set anew.</summary>
    public void SetIkWeight(IkGoal goal, float place, float turn = 0)
    {
        ref var aim = ref Aim(goal);
        (aim.Weight, aim.TurnWeight) = (place, turn);
    }

    /// <summary>Where the hand or foot shall be, in the world.</summary>
    public void SetIkPosition(IkGoal goal, Vector3 place) => Aim(goal).Place = place;

    public void SetIkRotation(IkGoal goal, Quaternion turn) => Aim(goal).Turn = turn;

    void IAnimated.Animate(float seconds)
    {
        if (!Prepare()) return;
        Measure(seconds);
        foreach (var layer in _layers) layer.Advance(this, _values, seconds * Speed);
        foreach (var trigger in _controller!.TriggerSlots) _values[trigger] = 0;
        if (Posed == null && !_model.IsNeeded) return;
        foreach (var layer in _layers) layer.Write(Pose!.Bones);
        Pose!.Apply();
        Posed?.Invoke();
        if (_aims != null) LeadLimbs(Pose);
    }

    protected internal override void OnEnable()
    {
        _lastPlace = new Vector3(float.NaN);
        World.Animation.Add(this);
    }

    protected internal override void OnDisable() => World.Animation.Remove(this);

    /// <summary>Makes the layers once model and controller are known.</summary>
    private bool Prepare()
    {
        if (_model.Find(out var isNew)) _layers = isNew ? [] : _layers;
        else return false;
        if (_layers.Length > 0) return true;
        if (_controller == null) return false;
        _layers = [.. _controller.For(Pose!.Skeleton).Layers.Select(static layer => new LayerPlayer(layer))];
        return true;
    }

    private void Measure(float seconds)
    {
        if (seconds <= 0) return;
        var place = Transform.Position;
        var way = place - _lastPlace;
        _lastPlace = place;
        if (float.IsNaN(way.X)) return;
        way.Y = 0;
        GroundSpeed += ((way.Length() / seconds) - GroundSpeed) * MathF.Min(1, seconds / SpeedLag);
        if (_controller!.Slot(SpeedId) is >= 0 and var slot) _values[slot] = GroundSpeed;
    }

    private void LeadLimbs(Pose pose)
    {
        if (!Matrix4x4.Invert(Transform.World, out var toModel)) return;
        var back = Quaternion.Inverse(Transform.Rotation);
        for (var i = 0; i < _aims!.Length; i++)
        {
            ref readonly var aim = ref _aims[i];
            if (aim.Weight <= 0 || pose.Skeleton.Limbs[i] is not { } limb) continue;
            var place = Vector3.Lerp(limb.End(pose), Vector3.Transform(aim.Place, toModel), aim.Weight);
            Quaternion? turn = aim.TurnWeight > 0 ? Quaternion.Slerp(limb.Turn(pose), back * aim.Turn, aim.TurnWeight) : null;
            limb.Reach(pose, place, turn);
            pose.Apply();
        }
    }

    private ref IkAim Aim(IkGoal goal)
    {
        if (_aims == null)
        {
            _aims = new IkAim[4];
            foreach (ref var aim in _aims.AsSpan()) aim.Turn = Quaternion.Identity;
        }

        return ref _aims[(int)goal];
    }

    private void Set(int id, double value)
    {
        if (_controller?.Slot(id) is >= 0 and var slot) _values[slot] = value;
        else (_others ??= [])[id] = value;
    }

    private double Get(int id)
    {
        if (_controller?.Slot(id) is >= 0 and var slot) return _values[slot];
        return _others != null && _others.TryGetValue(id, out var value) ? value : 0;
    }
}
