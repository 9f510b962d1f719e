namespace Varnok;

/// <summary>Turns what happens to a unit into requests to its animator.</summary>
public interface IAnimatorHandler : ISender, ISubscriber
{
    void SetSender(ISender sender);

    void SetPlayer(INetPlayer player);
}
