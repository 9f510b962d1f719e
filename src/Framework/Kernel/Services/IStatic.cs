namespace Varnok;

/// <summary>What every registered service answers.</summary>
public interface IStatic
{
    /// <summary>True for a stand-in, which the registry treats as absent.</summary>
    bool IsEmpty { get; }

    /// <summary>The role under which the service is found.</summary>
    StaticType StaticType { get; }

    void SaveInstance();

    void DeleteInstance();
}
