using System.Globalization;
using Varnok.Engine;

namespace Varnok.CONSOLE;

/// <summary>An entry of the console.</summary>
public class History(string message = "")
{
    protected readonly string message = message;
    protected readonly DateTime dateTime = World.Current.Device.LocalNow;

    public virtual bool IsDebug => false;

    /// <summary>The entry as it is shown, with tags.</summary>
    public virtual string HistoryString => "";

    public string DateFormat => $"[{dateTime.ToString("HH:mm:ss", CultureInfo.InvariantCulture)}] ".FormatString("color:cyan");

    /// <summary>Lines that are shown below the entry.</summary>
    public virtual IReadOnlyList<string> Stack(int startIndex) => [];
}
