using System.Numerics;

namespace Varnok.Engine;

/// <summary>Plays one layer of a controller: which state, how far, and the flow from one to the next.</summary>
internal sealed class LayerPlayer
{
    /// <summary>Clips that count for less are left out.</summary>
    private const float LeastWeight = 0.02f;

    private readonly BoundLayer _bound;
    private readonly BonePose[] _pose;
    private readonly float[] _weights;

    /// <summary>How the bones stood when the last change began; the motion flows from there.</summary>
    private BonePose[]? _before;
    private int _state;

    /// <summary>The state whose clips are seen: the last one that had any.</summary>
    private int _shown;
    private float _blend;
    private float _left;
    private Vector2 _mixedAt = new(float.NaN);
    private bool _isNew = true;

    public LayerPlayer(BoundLayer bound)
    {
        _bound = bound;
        _pose = new BonePose[bound.Moves.Length];
        Array.Fill(_pose, BonePose.Rest);
        _weights = new float[bound.Layer.All.Max(static state => state.Clips.Count)];
        Weight = HasClip ? 1 : 0;
    }

    public ControllerState State => _bound.Layer.All[_state];

    /// <summary>How often the clip has played through, with the share of the present round.</summary>
    public float Time { get; private set; }

    /// <summary>Seconds of one round.</summary>
    public float Length { get; private set; }

    /// <summary>How much of the layer is seen.</summary>
    public float Weight { get; private set; }

    private bool HasClip => _bound.Clips[_state].Length > 0;

    public int Find(int state) => _bound.Layer.Find(state);

    public void Play(int state, float time, float blend)
    {
        var isSeen = Weight > 0;
        _state = state;
        _isNew = true;
        Time = time;
        _blend = blend;
        _left = 0;
        if (!HasClip) return;
        if (isSeen && blend > 0)
        {
            _pose.CopyTo(_before ??= new BonePose[_pose.Length], 0);
            _left = blend;
        }

        _shown = state;
        _mixedAt = new Vector2(float.NaN);
    }

    /// <summary>Lets the state go on: its clip's events, then the change to another state that is due.</summary>
    public void Advance(Animator animator, double[] values, float seconds)
    {
        if (_left > 0) _left = MathF.Max(0, _left - seconds);
        var step = _blend > 0 ? seconds / _blend : 1;
        Weight = HasClip ? MathF.Min(1, Weight + step) : MathF.Max(0, Weight - step);
        Mix(values);
        // What happens at the very start is still to come in the first step.
        var before = _isNew ? Time - 1e-4f : Time;
        _isNew = false;
        Time += seconds * Pace(animator);
        if (HasClip) _bound.Clips[_state][Strongest()].Clip.Call(animator.Object, before, Time);
        foreach (var change in _bound.Layer.Always)
            if (Take(change, values)) return;
        foreach (var change in State.Changes)
            if (Take(change, values)) return;
    }

    /// <summary>Writes the bones that this layer moves over those of the layers below.</summary>
    public void Write(Span<BonePose> pose)
    {
        if (Weight <= 0) return;
        Read();
        if (_left > 0)
        {
            var share = 1 - (_left / _blend);
            share *= share * (3 - (2 * share));
            for (var i = 0; i < _pose.Length; i++) _pose[i] = BoneFrames.Mix(_before![i], _pose[i], share);
        }

        var moves = _bound.Moves;
        if (_bound.Layer.Adds)
        {
            for (var i = 0; i < pose.Length; i++)
                if (moves[i]) Add(ref pose[i], BoneFrames.Mix(BonePose.Rest, _pose[i], Weight));
        }
        else if (Weight >= 1 && _bound.Layer.From.Length == 0)
        {
            _pose.CopyTo(pose);
        }
        else
        {
            for (var i = 0; i < pose.Length; i++)
                if (moves[i]) pose[i] = BoneFrames.Mix(pose[i], _pose[i], Weight);
        }
    }

    private static void Add(ref BonePose bone, in BonePose more)
    {
        bone.Turn *= more.Turn;
        bone.Move += more.Move;
        bone.Scale *= more.Scale;
    }

    private bool Take(ControllerChange change, double[] values)
    {
        if (Time < change.After || (change.Target == _state && !change.IsTriggered) || !change.Holds(values)) return false;
        Play(change.Target, 0, change.Blend);
        return true;
    }

    private void Read()
    {
        var clips = _bound.Clips[_shown];
        var sum = 0f;
        for (var i = 0; i < clips.Length; i++)
        {
            if (_weights[i] < LeastWeight && clips.Length > 1) continue;
            sum += _weights[i];
            var time = clips[i].Clip.Loops ? Time - MathF.Floor(Time) : MathF.Min(Time, 1);
            if (sum == _weights[i]) clips[i].Read(time, _pose);
            else clips[i].MixIn(time, _pose, _weights[i] / sum);
        }
    }

    /// <summary>Rounds a second. Feet that walk keep up with the ground below them.</summary>
    private float Pace(Animator animator)
    {
        var (length, way) = (0f, 0f);
        var clips = _bound.Clips[_state];
        for (var i = 0; i < clips.Length; i++)
        {
            length += _weights[i] * clips[i].Clip.Length;
            way += _weights[i] * clips[i].Clip.Length * clips[i].Travel;
        }

        if (length <= 0) return 0;
        Length = length / State.Pace;
        if (way <= 0) return 1 / Length;
        var pace = animator.GroundSpeed / way * length;
        return (pace < 0.2f ? 1 : Math.Clamp(pace, 0.5f, 2f)) / Length;
    }

    private int Strongest()
    {
        var strongest = 0;
        for (var i = 1; i < _bound.Clips[_state].Length; i++)
            if (_weights[i] > _weights[strongest]) strongest = i;
        return strongest;
    }

    /// <summary>How much each clip counts: all of it at its own place, nothing at another's.</summary>
    private void Mix(double[] values)
    {
        var state = State;
        var clips = state.Clips;
        if (clips.Count == 0) return;
        if (clips.Count == 1)
        {
            _weights[0] = 1;
            return;
        }

        var at = new Vector2((float)values[state.BySlot], state.SideSlot < 0 ? 0 : (float)values[state.SideSlot]);
        if (at == _mixedAt) return;
        _mixedAt = at;
        var sum = 0f;
        for (var i = 0; i < clips.Count; i++)
        {
            var own = new Vector2(clips[i].At, clips[i].Side);
            var weight = 1f;
            for (var j = 0; j < clips.Count; j++)
            {
                if (j == i) continue;
                var way = new Vector2(clips[j].At, clips[j].Side) - own;
                weight = MathF.Min(weight, 1 - (Vector2.Dot(at - own, way) / way.LengthSquared()));
            }

            sum += _weights[i] = MathF.Max(0, weight);
        }

        for (var i = 0; i < clips.Count; i++) _weights[i] /= sum;
    }
}
