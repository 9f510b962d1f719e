using Varnok.Engine;

namespace Varnok;

/// <summary>Sets the player's numbers that a remote service may tune. Numbers that it does not name stay as they are.</summary>
public class QuarnelRemoteSettingsAPI : StaticBehaviour
{
    /// <summary>The numbers that are taken; they have the same names there.</summary>
    [ContentKey("row")]
    public string[] longKeys = [];

    /// <summary>Log every value that is taken.</summary>
    public bool debug;

    public override StaticType StaticType => StaticType.RemoteSettings;

    private static IRemoteSettings Client => OutsideClients.RemoteSettings;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ProfileLoaded) return;
        Client.Updated -= RemoteSettingsUpdated;
        Client.Updated += RemoteSettingsUpdated;
        RemoteSettingsUpdated();
    }

    protected override void OnStart() => Listen(StaticType.ProfileCommon);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Client.Updated -= RemoteSettingsUpdated;
    }

    private void RemoteSettingsUpdated()
    {
        foreach (var id in longKeys)
        {
            if (Client.GetInt(id) is not { } value || GetData<DataLong>(ReferenceType.Longs, id) is not { } record) continue;
            record.Set(value);
            if (debug) Log.Info($"Set long '{id}' from remote as '{value}'", this);
        }
    }
}
