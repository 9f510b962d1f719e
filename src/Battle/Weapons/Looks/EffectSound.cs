using Varnok.Engine;

namespace Varnok.EFFECTS;

/// <summary>Lets an effect be heard where it is shown, each time that it is shown.</summary>
public class EffectSound : Component
{
    [ContentKey("sound")]
    public int id;

    private bool isFresh;

    /// <summary>An effect gets its place only after it has been shown.</summary>
    protected override void OnEnable() => isFresh = true;

    protected override void OnFrame()
    {
        if (!isFresh) return;
        isFresh = false;
        VelmoreBase.Sounds?.Play(id, Transform.Position);
    }
}
