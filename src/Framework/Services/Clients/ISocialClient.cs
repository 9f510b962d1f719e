namespace Varnok;

/// <summary>The client of a social network: sign-in, and events of the game.</summary>
public interface ISocialClient
{
    bool IsInitialized { get; }

    /// <summary>Starts the client; the call-back comes whether or not that worked.</summary>
    void Initialize(Action done);

    /// <summary>Reports that the player has opened the game.</summary>
    void ActivateApp();

    void LogAppEvent(string name, IReadOnlyDictionary<string, object> data);

    /// <summary>Has the player sign in and tells which permissions were granted; null if nobody signed in.</summary>
    void LogIn(IReadOnlyList<string> permissions, Action<IReadOnlyList<string>?> done);
}
