using System.Globalization;

namespace Varnok.Engine;

/// <summary>A machine that stands as it is told: its clock goes on by the frames alone.</summary>
public sealed class HeadlessDevice(string dataFolder, string contentFolder) : IDevice
{
    public DateTime UtcNow { get; set; } = new(2030, 6, 12, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>How far the local clock is ahead.</summary>
    public TimeSpan Offset { get; set; }

    public DateTime LocalNow => DateTime.SpecifyKind(UtcNow + Offset, DateTimeKind.Local);

    public CultureInfo Culture { get; set; } = CultureInfo.GetCultureInfo("en-US");

    public string DataFolder { get; } = dataFolder;

    public string ContentFolder { get; } = contentFolder;

    public Machine Machine { get; set; } = new("Linux", "Abacus", 4, 2.5, 8192);

    public bool IsOnline { get; set; } = true;

    /// <summary>Addresses that the game wanted to open.</summary>
    public List<string> Opened { get; } = [];

    public void OpenAddress(string address) => Opened.Add(address);

    /// <summary>Notifications that were shown, title and text.</summary>
    public List<(string Title, string Text)> Notified { get; } = [];

    public void Notify(string title, string text, string? pictureFile) => Notified.Add((title, text));
}
