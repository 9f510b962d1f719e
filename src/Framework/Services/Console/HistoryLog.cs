using Varnok.Engine;

namespace Varnok.CONSOLE;

/// <summary>A line of the game's log.</summary>
public class HistoryLog(string message, SceneObject? context, string[]? stack) : History(message)
{
    // The object itself would be kept for as long as the line, with all that it knows.
    private readonly string? _source = context?.Name;

    /// <summary>Shows where the line was written.</summary>
    public bool showStack;

    public override bool IsDebug => true;

    public override string HistoryString =>
        DateFormat + message + (_source == null ? "" : " from " + _source.FormatString("color:yellow"));

    public override IReadOnlyList<string> Stack(int startIndex) => showStack && stack != null ? [.. stack.Skip(startIndex)] : [];
}
