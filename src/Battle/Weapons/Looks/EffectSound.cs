using Varnok.Engine;

namespace Varnok.EFFECTS;

/// <summary>Lets an effect be heard where it is shown, each time that it is shown.</summary>
public class EffectSound : Component
{
    [ContentKey("sound")]
    public int id;

    private bool _isFresh;

    /// <summary>An effect gets its place only after it has been shown.</summary>
    protected override void OnEnable() => _isFresh = true;

    protected override void OnFrame()
    {
        if (!_isFresh) return;
        _isFresh = false;
        VelmoreBase.Sounds?.Play(id, Transform.Position);
    }
}
