using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;

namespace Varnok.Engine;

/// <summary>The player's own machine.</summary>
public sealed class SystemDevice(string dataFolder, string contentFolder) : IDevice
{
    public DateTime UtcNow => DateTime.UtcNow;
    public DateTime LocalNow => DateTime.Now;
    public CultureInfo Culture => CultureInfo.CurrentCulture;
    public Machine Machine => field ??= MachineReader.Read();
    public string DataFolder { get; } = dataFolder;
    public string ContentFolder { get; } = contentFolder;
    public bool IsOnline => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Opens a web address in the player's browser; anything else is refused.</summary>
    public void OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http" or "mailto"))
        {
            Log.Error($"'{address}' is no web address");
            return;
        }

        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning($"No program here opens {uri.AbsoluteUri}");
        }
    }

    /// <summary>Uses the command that Linux desktops have for it.</summary>
    public void Notify(string title, string text, string? pictureFile)
    {
        if (!OperatingSystem.IsLinux()) return;
        var start = new ProcessStartInfo("notify-send") { RedirectStandardError = true };
        start.ArgumentList.Add("--app-name=Varnok");
        if (pictureFile != null) start.ArgumentList.Add("--icon=" + pictureFile);
        // What follows is text, even if it starts with a dash.
        start.ArgumentList.Add("--");
        start.ArgumentList.Add(title);
        start.ArgumentList.Add(text);
        try
        {
            Process.Start(start)?.Dispose();
        }
        catch (System.ComponentModel.Win32Exception)
        {
            // There is no such command here.
        }
    }
}
