namespace Varnok;

/// <summary>A row of a design table.</summary>
public interface IReference
{
    string Id { get; }

    /// <summary>A tag that, when it changes, resets what players have saved of this row.</summary>
    string ClearVersion { get; }

    long Order { get; }

    ReferenceType Type { get; }

    /// <summary>The player's record of this row.</summary>
    Data? Data { get; }

    /// <summary>Whether lists show the row.</summary>
    bool Draw { get; }

    JsonMap Serialize();

    void Deserealize(JsonMap? dictionary);
}
