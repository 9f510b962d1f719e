using System.Numerics;

namespace Varnok.Engine;

/// <summary>Plays one layer of a controller: which state, how far, and the flow from one to the next.</summary>
internal sealed class LayerPlayer
{
    /// <summary>A clip that counts for less is left out.</summary>
    private const float LeastShare = 0.02f;

    /// <summary>A model that moves slower than this share of its steps does them on the spot, as in a shop's window.</summary>
    private const float LeastPace = 0.2f;

    private readonly BoundLayer _bound;
    private readonly BonePose[] _pose;

    /// <summary>How the bones stood when the last change began; the motion flows from there.</summary>
    private BonePose[]? _before;
    private int _state;

    /// <summary>The state whose clips are seen: the last one that had any.</summary>
    private int _shown;
    private float _shownTime;
    private float _blend;
    private float _left;

    /// <summary>The clips between which the parameter stands: the number of the first, and how much the next one counts.</summary>
    private int _first;
    private float _share;
    private bool _isNew = true;

    public LayerPlayer(BoundLayer bound)
    {
        _bound = bound;
        _pose = new BonePose[bound.Moves.Length];
        Array.Fill(_pose, BonePose.Rest);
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

        (_shown, _shownTime) = (state, time);
        (_first, _share) = (0, 0);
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
        if (HasClip) _bound.Clips[_state][_share > 0.5f ? _first + 1 : _first].Clip.Call(animator.Object, before, Time);
        if (HasClip) _shownTime = Time;
        if (Take(_bound.Layer.Always, values) || Take(State.Changes, values)) Mix(values);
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
                if (moves[i]) pose[i] = BoneFrames.Mix(pose[i], i == _bound.First ? Ahead(pose) : _pose[i], Weight);
        }
    }

    /// <summary>Legs may walk to any side: what a layer has the chest do above them is still meant for where the model looks.</summary>
    private BonePose Ahead(ReadOnlySpan<BonePose> below)
    {
        var first = _pose[_bound.First];
        if (_bound.Carrier < 0) return first;
        var turn = below[_bound.Carrier].Turn;
        var aside = new Quaternion(0, turn.Y, 0, turn.W);
        return aside.LengthSquared() > 0.01f ? first with { Turn = Quaternion.Inverse(Quaternion.Normalize(aside)) * first.Turn } : first;
    }

    private static void Add(ref BonePose bone, in BonePose more)
    {
        bone.Turn *= more.Turn;
        bone.Move += more.Move;
        bone.Scale *= more.Scale;
    }

    private bool Take(List<ControllerChange> changes, double[] values)
    {
        foreach (var change in changes)
        {
            if (Time < change.After || (change.Target == _state && !change.IsTriggered) || !change.Holds(values)) continue;
            Play(change.Target, 0, change.Blend);
            return true;
        }

        return false;
    }

    private void Read()
    {
        var clips = _bound.Clips[_shown];
        clips[_first].Read(TimeIn(clips[_first]), _pose);
        if (_share > 0) clips[_first + 1].MixIn(TimeIn(clips[_first + 1]), _pose, _share);
    }

    private float TimeIn(BoneFrames clip) => clip.Clip.Loops ? _shownTime - MathF.Floor(_shownTime) : MathF.Min(_shownTime, 1);

    /// <summary>Rounds a second. Feet that walk keep up with the ground below them.</summary>
    private float Pace(Animator animator)
    {
        if (!HasClip) return 1;
        var clips = _bound.Clips[_state];
        var length = clips[_first].Clip.Length;
        var way = clips[_first].Travel * length;
        if (_share > 0)
        {
            var next = clips[_first + 1];
            way = Vector2.Lerp(way, next.Travel * next.Clip.Length, _share);
            length += (next.Clip.Length - length) * _share;
        }

        Length = length / State.Pace;
        if (way == Vector2.Zero) return 1 / Length;
        var pace = animator.GroundSpeed * length / way.Length();
        return (pace < LeastPace ? 1 : Math.Clamp(pace, 0.5f, 2f)) / Length;
    }

    /// <summary>Finds the clips between which the state's parameter stands.</summary>
    private void Mix(double[] values)
    {
        if (!HasClip) return;
        var clips = State.Clips;
        var at = State.BySlot < 0 ? 0 : (float)values[State.BySlot];
        _first = 0;
        while (_first < clips.Count - 2 && at >= clips[_first + 1].At) _first++;
        _share = clips.Count < 2 ? 0 : Math.Clamp((at - clips[_first].At) / (clips[_first + 1].At - clips[_first].At), 0, 1);
        if (!(_share >= LeastShare)) _share = 0;
    }
}
