using System.Numerics;

namespace Varnok.Engine;

/// <summary>Something that a clip does at a moment: it calls a public operation of a component on the animated object.</summary>
public sealed class ClipEvent
{
    /// <summary>Share of the clip.</summary>
    public float At { get; set; }

    public string Call { get; set; } = "";

    /// <summary>What the operation is given, if it takes a text.</summary>
    public string Text { get; set; } = "";
}

/// <summary>
/// A motion, written as text below "clips". Bones go by name; a model that lacks some of them moves with the others, so
/// one clip serves a fine model and a simple one. Places are in units of a person whose leg is <see cref="LegLength"/>
/// long, and fit themselves to others.
/// </summary>
public sealed class AnimationClip : IFilled
{
    private const float LegLength = 0.7f;
    private const float FramesPerSecond = 30;

    private readonly Dictionary<Skeleton, BoneFrames> _frames = [];

    public string Name { get; internal set; } = "";

    /// <summary>A clip from which this one takes whatever it does not say itself.</summary>
    public AnimationClip? Like { get; set; }

    /// <summary>Seconds.</summary>
    public float Length { get; set; }

    public bool Loops { get; set; }

    /// <summary>Plays once, although the clip that it is like loops.</summary>
    public bool IsOnce { get; set; }

    /// <summary>
    /// The right side does what the left does, so much later (a share of the clip): 0.5 for steps. Without it each side has
    /// tracks of its own.
    /// </summary>
    public float? Mirrors { get; set; }

    /// <summary>The legs go this way (degrees to the right) while the chest still looks ahead.</summary>
    public float Heading { get; set; }

    /// <summary>Plays from its end to its start: steps back are steps forward.</summary>
    public bool IsReversed { get; set; }

    /// <summary>Bones' turns in degrees, as seen from the bone that carries them.</summary>
    public Dictionary<string, ClipTrack> Turn { get; set; } = [];

    public Dictionary<string, ClipTrack> Move { get; set; } = [];
    public Dictionary<string, ClipTrack> Scale { get; set; } = [];

    /// <summary>Where feet and hands are, off their place at rest. The limb bends as it must; the ground does not move.</summary>
    public Dictionary<string, ClipTrack> Reach { get; set; } = [];

    /// <summary>The same, but as seen from the body: for hands that hold something.</summary>
    public Dictionary<string, ClipTrack> Hold { get; set; } = [];

    public List<ClipEvent> Events { get; set; } = [];

    public void OnFilled()
    {
        if (Like is { } like)
        {
            if (Length == 0) Length = like.Length;
            Loops |= like.Loops && !IsOnce;
            IsReversed |= like.IsReversed;
            Mirrors ??= like.Mirrors;
            if (Events.Count == 0) Events = like.Events;
            foreach (var (own, others) in ((Dictionary<string, ClipTrack>, Dictionary<string, ClipTrack>)[])[(Turn, like.Turn), (Move, like.Move), (Scale, like.Scale), (Reach, like.Reach), (Hold, like.Hold)])
                foreach (var (bone, track) in others) own.TryAdd(bone, track);
        }

        if (Loops && Tracks.Any(static track => track.HasEnd)) throw new ArgumentException("what loops ends where it begins: it has no key at 1");
        if (Length <= 0) throw new ArgumentException("a clip needs a length above 0");
    }

    private IEnumerable<ClipTrack> Tracks => Turn.Values.Concat(Move.Values).Concat(Scale.Values).Concat(Reach.Values).Concat(Hold.Values);

    /// <summary>The clip worked out for a skeleton, once.</summary>
    internal BoneFrames For(Skeleton skeleton)
    {
        if (_frames.TryGetValue(skeleton, out var known)) return known;
        var pose = new Pose(skeleton);
        var count = Math.Max(1, (int)MathF.Ceiling(Length * FramesPerSecond));
        var frames = new BonePose[(count + 1) * skeleton.Bones.Length];
        var size = skeleton.LegLength is > 0 and var leg ? leg / LegLength : 1;
        for (var i = 0; i <= count; i++)
        {
            SetPose(pose, (float)i / count, size);
            pose.Bones.CopyTo(frames.AsSpan(i * skeleton.Bones.Length));
        }

        return _frames[skeleton] = new BoneFrames(this, frames, count, skeleton.Bones.Length, Travel() * size);
    }

    /// <summary>Calls what the clip has to call between two moments, which count rounds.</summary>
    internal void Call(SceneObject item, float from, float to)
    {
        foreach (var happening in Events)
        {
            var due = Loops ? MathF.Floor(to - happening.At) > MathF.Floor(from - happening.At) : from < happening.At && to >= happening.At;
            if (due) ClipCalls.Call(item, happening);
        }
    }

    /// <summary>How the feet carry the body over the ground at the clip's own pace: against the way of one that stands.</summary>
    private Vector2 Travel()
    {
        if (!Reach.TryGetValue(BoneNames.Limbs[0].End, out var foot) || foot.Standing is not var (share, way)) return default;
        way = Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, Heading * Angles.ToRadians)) / (share * Length);
        return new Vector2(-way.X, -way.Z) * (IsReversed ? -1 : 1);
    }

    private void SetPose(Pose pose, float time, float size)
    {
        if (IsReversed) time = 1 - time;
        var heading = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Heading * Angles.ToRadians);
        var bones = pose.Skeleton.Bones;
        for (var i = 0; i < bones.Length; i++)
        {
            var name = bones[i].Name;
            ref var bone = ref pose.Bones[i];
            bone.Turn = TurnOf(name, time, heading);
            bone.Move = (Value(Move, name, time, new Vector3(-1, 1, 1)) ?? Vector3.Zero) * size;
            bone.Scale = Value(Scale, name, time, Vector3.One) ?? Vector3.One;
        }

        foreach (var (missing, carrier, share) in BoneNames.StandIns)
        {
            if (pose.Skeleton.Find(missing) >= 0 || pose.Skeleton.Find(carrier) is not (>= 0 and var at)) continue;
            pose.Bones[at].Turn *= Quaternion.Slerp(Quaternion.Identity, TurnOf(missing, time, heading), share);
        }

        pose.Apply();
        foreach (var limb in pose.Skeleton.Limbs)
        {
            if (limb == null) continue;
            if (Value(Reach, limb.Name, time, new Vector3(-1, 1, 1)) is { } reach)
                limb.Reach(pose, Vector3.Transform(limb.Place + (reach * size), heading), heading * TurnOf(limb.Name, time, heading));
            else if (Value(Hold, limb.Name, time, new Vector3(-1, 1, 1)) is { } hold)
                limb.Reach(pose, limb.FromCarrier(pose, limb.Place + (hold * size)), limb.CarrierTurn(pose) * TurnOf(limb.Name, time, heading));
            else continue;
            pose.Apply();
        }
    }

    private Quaternion TurnOf(string bone, float time, Quaternion heading)
    {
        var turn = Value(Turn, bone, time, new Vector3(1, -1, -1)) is { } degrees ? Angles.FromEuler(degrees) : Quaternion.Identity;
        return bone switch
        {
            BoneNames.Hips => heading * turn,
            BoneNames.Chest => Quaternion.Inverse(heading) * turn,
            _ => turn,
        };
    }

    /// <summary>A track's value; one of the right side may come from the left.</summary>
    private Vector3? Value(Dictionary<string, ClipTrack> tracks, string bone, float time, Vector3 mirror)
    {
        if (tracks.TryGetValue(bone, out var track)) return track.At(time, Loops);
        if (Mirrors is { } later && bone.StartsWith("right", StringComparison.Ordinal) && tracks.TryGetValue("left" + bone[5..], out track))
            return track.At(time - later, Loops) * mirror;
        return null;
    }
}
