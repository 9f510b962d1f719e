using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>A place where one follower stands.</summary>
public class TargetPointTanvel : VelmoreBase
{
    private UnitTanvel? _owner;

    /// <summary>Who holds the place. Whoever no longer exists holds nothing.</summary>
    public UnitTanvel? Owner
    {
        get => _owner.Exists() ? _owner : null;
        set => _owner = value;
    }
}
