namespace Varnok;

/// <summary>Receives messages. Parameters are read by type and position, see <see cref="ExtensionMethods.Get{T}(object[], int)"/>.</summary>
public interface ISubscriber : IDescribed
{
    void Reaction(Message message, object?[] parameters);
}
