namespace Varnok;

/// <summary>What a warning window shows. The texts are keys.</summary>
public sealed class WarningMsg(string header = "", string message = "", string icon = "", float showTime = 2, string buttonMessage = "")
{
    public string Header { get; set; } = header;

    public string Message { get; set; } = message;

    /// <summary>Path of a picture.</summary>
    public string Icon { get; set; } = icon;

    /// <summary>Seconds until the window closes by itself.</summary>
    public float ShowTime { get; set; } = showTime;

    public string ButtonMessage { get; set; } = buttonMessage;
}
