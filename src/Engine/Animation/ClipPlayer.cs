namespace Varnok.Engine;

/// <summary>
/// Plays clips by their names, without a controller. What starts later covers what played before; a higher layer covers the
/// lower ones.
/// </summary>
public sealed class ClipPlayer : Component, IAnimated
{
    private const float Fade = 0.15f;

    private readonly List<Playing> _playing = [];
    private readonly Dictionary<string, int> _layers = [];
    private readonly PosedModel _model;

    public ClipPlayer() => _model = new PosedModel(this);

    private sealed class Playing(AnimationClip clip, int layer)
    {
        public AnimationClip Clip => clip;
        public int Layer => layer;
        public float Time = -1e-4f;
        public float Weight;
        public float Target;

        /// <summary>Change of the weight in a second.</summary>
        public float Pace;

        /// <summary>Ends what it covers instead of giving way to it when it is over.</summary>
        public bool Replaces;
    }

    /// <summary>What can be played; each goes by the name of its file.</summary>
    public List<AnimationClip> Clips { get; set; } = [];

    /// <summary>The first clip plays from the start.</summary>
    public bool PlaysAtStart { get; set; } = true;

    public float Speed { get; set; } = 1;

    /// <summary>How the model stands; null while there is no model.</summary>
    public Pose? Pose => _model.Pose;

    public bool IsPlaying(string name) => _playing.Exists(p => p.Clip.Name == name && p.Target > 0 && (p.Clip.Loops || p.Time < 1));

    /// <summary>Lets a clip play in place of the others on its layer. One that loops and plays already goes on. False if there is none.</summary>
    public bool Play(string name)
    {
        var top = _playing.FindLast(p => p.Layer == LayerOf(name));
        return (top is { Clip.Loops: true, Target: 1 } && top.Clip.Name == name) || Start(name, 1, Fade, replaces: true);
    }

    /// <summary>Brings a clip to a weight within some seconds, over the others. When it is over, they show again.</summary>
    public bool Blend(string name, float weight = 1, float seconds = 0.3f)
    {
        if (_playing.FindLast(p => p.Clip.Name == name) is not { } playing || (weight > 0 && !playing.Clip.Loops)) return weight <= 0 || Start(name, weight, seconds, replaces: false);
        SetTarget(playing, weight, seconds);
        return true;
    }

    /// <summary>Sets the layer on which a clip plays from now on.</summary>
    public void SetLayer(string name, int layer) => _layers[name] = layer;

    /// <summary>Ends all clips; the model keeps its pose.</summary>
    public void Stop() => _playing.Clear();

    void IAnimated.Animate(float seconds)
    {
        if (!_model.Find(out _) || Pose is not { } pose) return;
        for (var i = 0; i < _playing.Count; i++) Advance(_playing[i], seconds);
        for (var i = _playing.Count - 1; i >= 0; i--)
            if (_playing[i].Target <= 0 && _playing[i].Weight <= 0) _playing.RemoveAt(i);
        if (_playing.Count == 0 || !_model.IsNeeded) return;
        pose.Bones.Fill(BonePose.Rest);
        foreach (var playing in _playing)
        {
            var time = playing.Clip.Loops ? playing.Time - MathF.Floor(playing.Time) : Math.Clamp(playing.Time, 0, 1);
            playing.Clip.For(pose.Skeleton).MixIn(time, pose.Bones, playing.Weight);
        }

        pose.Apply();
    }

    protected internal override void OnStart()
    {
        if (PlaysAtStart && Clips.Count > 0 && _playing.Count == 0) Start(Clips[0].Name, 1, 0, replaces: true);
    }

    protected internal override void OnEnable() => World.Animation.Add(this);

    protected internal override void OnDisable() => World.Animation.Remove(this);

    private int LayerOf(string name) => _layers.GetValueOrDefault(name);

    private bool Start(string name, float weight, float seconds, bool replaces)
    {
        if (Clips.Find(clip => clip.Name == name) is not { } clip) return false;
        var playing = new Playing(clip, LayerOf(name)) { Replaces = replaces };
        SetTarget(playing, weight, _playing.Count == 0 ? 0 : seconds);
        var at = _playing.FindIndex(p => p.Layer > playing.Layer);
        _playing.Insert(at < 0 ? _playing.Count : at, playing);
        return true;
    }

    private static void SetTarget(Playing playing, float weight, float seconds)
    {
        playing.Target = weight;
        if (seconds <= 0) playing.Weight = weight;
        playing.Pace = seconds <= 0 ? 0 : MathF.Abs(weight - playing.Weight) / seconds;
    }

    private void Advance(Playing playing, float seconds)
    {
        var step = playing.Pace * seconds;
        playing.Weight = playing.Weight < playing.Target ? MathF.Min(playing.Target, playing.Weight + step) : MathF.Max(playing.Target, playing.Weight - step);
        var before = playing.Time;
        playing.Time += seconds * Speed / playing.Clip.Length;
        playing.Clip.Call(Object, before, playing.Time);
        if (playing.Weight >= 1 && (playing.Replaces || playing.Clip.Loops))
        {
            foreach (var other in _playing)
            {
                if (other == playing) break;
                if (other.Layer == playing.Layer) (other.Target, other.Weight) = (0, 0);
            }
        }

        if (!playing.Replaces && !playing.Clip.Loops && playing.Time >= 1 - (Fade / playing.Clip.Length) && playing.Target > 0) SetTarget(playing, 0, Fade);
    }
}
