using Varnok.Engine;

namespace Varnok.App;

/// <summary>
/// Writes warnings and errors to the error stream and counts the errors. A player gets traces only of what is a fault of
/// the game, not of a full disk.
/// </summary>
internal sealed class LogPrinter : IDisposable
{
    private readonly bool _forPlayer;
    private readonly Dictionary<string, int> _seen = [];
    private int _errors;

    public LogPrinter(bool forPlayer = false)
    {
        _forPlayer = forPlayer;
        Log.Written += Print;
    }

    public int Errors => _errors;

    public void Dispose()
    {
        Log.Written -= Print;
        foreach (var (text, count) in _seen)
            if (count > 1) Tell($"({count} times) {text}");
    }

    private void Print(LogLine line)
    {
        if (line.Level == LogLevel.Info) return;
        if (line.Level == LogLevel.Error) Interlocked.Increment(ref _errors);
        lock (_seen)
        {
            // A fault that comes back every frame is told once, and its number at the end.
            var text = $"{line.Level}: {line.Text}";
            _seen[text] = _seen.GetValueOrDefault(text) + 1;
            if (_seen[text] > 1) return;
            Tell(text);
            if (line.Level == LogLevel.Error && line.Trace != null && (!_forPlayer || line.Fault is not (null or IOException))) Tell(Shorten(line.Trace));
        }
    }

    /// <summary>The stream may end in a file on a full disk, or in a terminal that was closed: that ends no game.</summary>
    private static void Tell(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // Nobody is left who could be told.
        }
    }

    private static string Shorten(string trace) => string.Join('\n', trace.Split('\n').Take(12));
}
