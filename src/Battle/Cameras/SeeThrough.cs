using Varnok.Engine;

namespace Varnok;

/// <summary>Things that stand in a view's way: they fade, and come back when they no longer do.</summary>
/// <param name="left">What is left of a thing in the way.</param>
public sealed class SeeThrough(float left = 0.22f)
{
    /// <summary>How fast a thing fades, in shares of a second.</summary>
    private const float FadeSpeed = 5;

    private readonly HashSet<StageBody> _before = [];

    /// <summary>How much is to be seen of the things that are, or were, in the way.</summary>
    private readonly Dictionary<StageBody, float> _faded = [];
    private readonly List<StageBody> _clear = [];

    /// <summary>A thing is in the way in this frame.</summary>
    public void Add(StageBody body) => _before.Add(body);

    /// <summary>To be called once a frame, after all were added.</summary>
    public void Fade(float seconds)
    {
        foreach (var body in _before) _faded.TryAdd(body, 1);
        _clear.Clear();
        foreach (var (body, share) in _faded)
        {
            var goal = _before.Contains(body) ? left : 1;
            var next = share + Math.Clamp(goal - share, -FadeSpeed * seconds, FadeSpeed * seconds);
            Show(body, share, next);
            _faded[body] = next;
            if (next >= 1) _clear.Add(body);
        }

        foreach (var body in _clear) _faded.Remove(body);
        _before.Clear();
    }

    /// <summary>All are whole again at once.</summary>
    public void End()
    {
        _before.Clear();
        foreach (var (body, share) in _faded) Show(body, share, 1);
        _faded.Clear();
    }

    private static void Show(StageBody body, float before, float share)
    {
        if (body.Exists()) body.Color = body.Color.WithAlpha(body.Color.A / before * share);
    }
}
