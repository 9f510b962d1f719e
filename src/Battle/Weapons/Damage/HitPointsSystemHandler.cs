using Varnok.Engine;

namespace Varnok;

/// <summary>Whose hit points these are. No game uses it.</summary>
public interface IHitPointsSystemHandler
{
    bool IsMine { get; }
    int Team { get; }
    int OwnerID { get; }
}

/// <summary>Answers for the unit's player. No game uses it.</summary>
public class HitPointsSystemHandler : VelmoreBase, IHitPointsSystemHandler, ISubscriber
{
    private INetPlayer? _netPlayer;

    public bool IsMine => NetPlayer is { IsMine: true };
    public int Team => NetPlayer?.TeamID ?? 0;
    public int OwnerID => NetPlayer?.PlayerID ?? 0;

    private INetPlayer? NetPlayer => _netPlayer ??= GetComponent<INetPlayer>();

    public void Reaction(Message message, object?[] parameters) { }
}
