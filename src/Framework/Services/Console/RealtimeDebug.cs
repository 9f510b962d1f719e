using Varnok.Engine;

namespace Varnok.CONSOLE;

/// <summary>Stands in front of the game's log and sends every line to its subscribers too, as a message.</summary>
public class RealtimeDebug : ILogHandler, ISender
{
    private readonly ILogHandler _defaultLogHandler = Log.Handler;

    public string name = "Realtime Debug";

    public virtual string Description
    {
        get => $"[RealtimeDebug] {name}";
        set => name = value;
    }

    public virtual List<ISubscriber> Subscribers { get; } = [];

    /// <summary>Installs a handler for a subscriber, if wanted. The path is that of the log file.</summary>
    public static RealtimeDebug? Create(ISubscriber subscriber, string path, bool debug)
    {
        if (!debug) return null;
        var handler = new RealtimeDebug();
        handler.AddSubscriber(subscriber);
        Log.Handler = handler;
        return handler;
    }

    /// <summary>Takes the handler out again, unless another stands in front of it by now.</summary>
    public void Remove()
    {
        Subscribers.Clear();
        if (Log.Handler == this) Log.Handler = _defaultLogHandler;
    }

    public virtual void LogFormat(LogLevel level, object? context, string format, params object?[] args)
    {
        // To find out where a line comes from takes longer than many a frame.
        var stack = level == LogLevel.Error ? Environment.StackTrace.Split('\n') : null;
        Event(Message.Debug, level, Log.Format(format, args), ObjectOf(context), stack);
        _defaultLogHandler.LogFormat(level, context, format, args);
    }

    public virtual void LogException(Exception fault, object? context)
    {
        Event(Message.Debug, LogLevel.Error, fault.Message, ObjectOf(context), fault.ToString().Split('\n'));
        _defaultLogHandler.LogException(fault, context);
    }

    public virtual void AddSubscriber(ISubscriber? subscriber) => Subscribers.Join(subscriber, this);

    public virtual void RemoveSubscriber(ISubscriber subscriber) => Subscribers.Leave(subscriber, this);

    public virtual void Event(Message message, params object?[] parameters) => Subscribers.Deliver(message, parameters);

    private static SceneObject? ObjectOf(object? context) => context as SceneObject ?? (context as Component)?.Object;
}
