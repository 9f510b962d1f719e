using System.Globalization;

namespace Varnok.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>What was logged. An error has the trace of its place, and of the fault if it came with one.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, object? Context, string? Trace, Exception? Fault = null);

/// <summary>The game's log. Listeners write it to the console, a file or a screen.</summary>
public static class Log
{
    /// <summary>Hears every line. A listener that fails is not called for its own fault.</summary>
    public static event Action<LogLine>? Written;

    /// <summary>What all lines go through; at first it tells the listeners.</summary>
    public static ILogHandler Handler { get; set; } = new Listeners();

    public static void Info(string text, object? context = null) => Handler.LogFormat(LogLevel.Info, context, text);

    public static void Warning(string text, object? context = null) => Handler.LogFormat(LogLevel.Warning, context, text);

    public static void Error(string text, object? context = null) => Handler.LogFormat(LogLevel.Error, context, text);

    public static void Fault(Exception fault, object? context) => Handler.LogException(fault, context);

    /// <summary>The text of a line as a handler gets it.</summary>
    public static string Format(string format, object?[] args) => args.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, args);

    private sealed class Listeners : ILogHandler
    {
        public void LogFormat(LogLevel level, object? context, string format, params object?[] args) =>
            Written?.Invoke(new LogLine(level, Format(format, args), context, level == LogLevel.Error ? Environment.StackTrace : null));

        public void LogException(Exception fault, object? context) =>
            Written?.Invoke(new LogLine(LogLevel.Error, context == null ? fault.Message : $"{context}: {fault.Message}", context, fault.ToString(), fault));
    }
}
