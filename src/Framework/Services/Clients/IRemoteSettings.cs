namespace Varnok;

/// <summary>The client of a service from which the game takes values without an update.</summary>
public interface IRemoteSettings
{
    /// <summary>New values have arrived.</summary>
    event Action? Updated;

    /// <summary>The value of a key; null if the service has none.</summary>
    int? GetInt(string key);
}
