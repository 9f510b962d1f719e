using System.Numerics;

namespace Varnok.Engine;

/// <summary>A clip worked out for one skeleton: all bones at even moments, so that playing it is a look-up.</summary>
internal sealed class BoneFrames(AnimationClip clip, BonePose[] frames, int count, int bones, Vector2 travel)
{
    public AnimationClip Clip => clip;

    /// <summary>How fast and where to a model of this size goes at the clip's own pace: to the right and ahead.</summary>
    public Vector2 Travel => travel;

    /// <summary>Writes the bones at a share of the clip.</summary>
    public void Read(float time, Span<BonePose> into)
    {
        var at = time * count;
        var first = Math.Clamp((int)at, 0, count - 1);
        var share = Math.Clamp(at - first, 0, 1);
        var a = frames.AsSpan(first * bones, bones);
        var b = frames.AsSpan((first + 1) * bones, bones);
        for (var i = 0; i < into.Length; i++) into[i] = Mix(a[i], b[i], share);
    }

    /// <summary>Mixes the bones at a share of the clip into those that are there.</summary>
    public void MixIn(float time, Span<BonePose> into, float weight)
    {
        Span<BonePose> own = stackalloc BonePose[into.Length];
        Read(time, own);
        for (var i = 0; i < into.Length; i++) into[i] = Mix(into[i], own[i], weight);
    }

    /// <summary>Between two stands of a bone.</summary>
    public static BonePose Mix(in BonePose a, in BonePose b, float share) => new()
    {
        Turn = Quaternion.Lerp(a.Turn, b.Turn, share),
        Move = Vector3.Lerp(a.Move, b.Move, share),
        Scale = Vector3.Lerp(a.Scale, b.Scale, share),
    };
}
