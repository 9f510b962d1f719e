namespace Varnok;

/// <summary>The ways of the scene that is shown.</summary>
public interface IWays : IStatic, ISender, ISubscriber
{
    Way? GetRandom();

    Way? GetByIndex(int index);
}
