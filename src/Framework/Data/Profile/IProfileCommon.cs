namespace Varnok;

/// <summary>The player's profile: owns all collections, loads and saves them.</summary>
public interface IProfileCommon : IPayer
{
    /// <summary>Seconds since 1970 at which the player first started the game.</summary>
    double RegistrationDate { get; }

    void SaveImmediate();

    void Deserealize(JsonMap dictionary);

    JsonMap Serialize();

    string GetJSON();

    Dictionary<string, string> GetJSONValues();
}
