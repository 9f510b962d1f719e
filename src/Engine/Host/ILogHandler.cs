namespace Varnok.Engine;

/// <summary>Takes every line of the log. Who puts another in front of it passes on what that one hears.</summary>
public interface ILogHandler
{
    /// <summary>Without values for its places, the format is the text itself.</summary>
    void LogFormat(LogLevel level, object? context, string format, params object?[] args);

    void LogException(Exception fault, object? context);
}
