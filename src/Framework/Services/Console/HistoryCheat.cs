namespace Varnok.CONSOLE;

/// <summary>A command that was entered.</summary>
public class HistoryCheat(string message, bool isOk) : History(message)
{
    /// <summary>What was typed.</summary>
    public string Text => message;

    public override string HistoryString =>
        DateFormat + message + (isOk ? " - done".FormatString("color:green") : " - not found!".FormatString("color:red"));
}
