using Varnok.Engine;

namespace Varnok.CONSOLE;

/// <summary>Writes log lines into a file, from its beginning on. Put it in front of the log by <see cref="Log.Handler"/>. No game uses it.</summary>
public sealed class FileDebug : ILogHandler, IDisposable
{
    private readonly StreamWriter _writer;

    public FileDebug(string path) => _writer = new StreamWriter(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite));

    public string Name { get; set; } = "File Debug";

    public void LogFormat(LogLevel level, object? context, string format, params object?[] args)
    {
        var from = context as SceneObject ?? (context as Component)?.Object;
        _writer.WriteLine(Log.Format(format, args) + (from == null ? "" : $" from {from.Name}") + Environment.StackTrace);
        _writer.WriteLine();
        _writer.Flush();
    }

    public void LogException(Exception fault, object? context) { }

    public void Dispose() => _writer.Dispose();
}
