namespace Varnok;

/// <summary>Short ways to services, by their role: finding them, sending through them, subscribing to them.</summary>
public static partial class ExtensionsBase
{
    public static IStatic? Instance(StaticType key) => StaticContainer.Get(key);

    /// <summary>The service under a key as the interface asked for, or null.</summary>
    public static T? Instance<T>(StaticType key) where T : class => StaticContainer.Get<T>(key);

    public static bool Exists(StaticType key) => Instance(key) is { IsEmpty: false };

    /// <summary>Lets the service send a message to all its subscribers, without hearing it itself.</summary>
    public static void Event(StaticType key, Message message, params object?[] parameters) =>
        (Instance(key) as ISender)?.Event(message, parameters);

    /// <summary>Hands a message to the service itself, not to its subscribers. Only the interface hub passes it on, to everybody.</summary>
    public static void Reaction(StaticType key, Message message, params object?[] parameters)
    {
        if (Exists(key)) (Instance(key) as ISubscriber)?.Reaction(message, parameters);
    }

    public static void AddSubscriber(StaticType key, ISubscriber subscriber)
    {
        if (Exists(key)) (Instance(key) as ISender)?.AddSubscriber(subscriber);
    }

    public static void RemoveSubscriber(StaticType key, ISubscriber subscriber)
    {
        if (Exists(key)) (Instance(key) as ISender)?.RemoveSubscriber(subscriber);
    }

    public static bool IsNullOrEmpty(string? text) => string.IsNullOrEmpty(text);
}
