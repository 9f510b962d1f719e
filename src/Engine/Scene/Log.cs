namespace Varnok.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text, object? Context, string? Trace);

/// <summary>The game's log. Listeners write it to the console, a file or a screen.</summary>
public static class Log
{
    /// <summary>Hears every line. A listener that fails is not called for its own fault.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text, object? context = null) => Write(LogLevel.Info, text, context);

    public static void Warning(string text, object? context = null) => Write(LogLevel.Warning, text, context);

    public static void Error(string text, object? context = null) => Write(LogLevel.Error, text, context);

    public static void Fault(Exception fault, object? context) =>
        Written?.Invoke(new LogLine(LogLevel.Error, context == null ? fault.Message : $"{context}: {fault.Message}", context, fault.ToString()));

    private static void Write(LogLevel level, string text, object? context) =>
        Written?.Invoke(new LogLine(level, text, context, level == LogLevel.Error ? Environment.StackTrace : null));
}
