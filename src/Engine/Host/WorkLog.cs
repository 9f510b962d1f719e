namespace Varnok.Engine;

/// <summary>Hears what a frame spends its time on: pairs of calls, one within the other.</summary>
public interface IWorkListener
{
    void Begin();

    /// <param name="what">What was done: "draws the picture".</param>
    /// <param name="thing">With what, by its text; a component stands for its type, a delegate for its method.</param>
    void End(string what, object? thing);
}

/// <summary>Tells a measurement who keeps a frame. Without a listener it costs nothing that can be measured.</summary>
public static class WorkLog
{
    public static IWorkListener? Listener { get; set; }

    internal static void Begin() => Listener?.Begin();

    internal static void End(string what, object? thing = null) => Listener?.End(what, thing);
}
