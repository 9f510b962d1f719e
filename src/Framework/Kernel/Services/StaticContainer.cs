using Varnok.Engine;

namespace Varnok;

/// <summary>The registry: one table from role to service. It knows neither owners nor history.</summary>
public static class StaticContainer
{
    private static readonly PerWorld<Dictionary<int, IStatic>> Table = new();

    private static Dictionary<int, IStatic> Services => Table.Value ??= [];

    /// <summary>Puts a service under a key, or with null takes away whatever stands there.</summary>
    public static void Set(StaticType key, IStatic? service)
    {
        if (service == null) Services.Remove((int)key);
        else Services[(int)key] = service;
    }

    public static IStatic? Get(StaticType key) => Services.GetValueOrDefault((int)key);

    /// <summary>The service as the kind asked for; one of another kind is reported and counts as none.</summary>
    public static T? Get<T>(StaticType key) where T : class
    {
        var service = Get(key);
        if (service is T wanted) return wanted;
        if (service != null) Log.Info($"Static with type {key} not initialized! Fix IT!");
        return null;
    }
}
