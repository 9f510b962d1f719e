using System.Globalization;

namespace Varnok.Engine;

/// <summary>What the machine and the player's system tell the game. A test hands in its own.</summary>
public interface IDevice
{
    DateTime UtcNow { get; }

    /// <summary>Local date and time, by which days and months are counted.</summary>
    DateTime LocalNow { get; }

    /// <summary>The system's language and number format.</summary>
    CultureInfo Culture { get; }

    /// <summary>Folder of the player's files.</summary>
    string DataFolder { get; }

    /// <summary>Folder of what ships with the game: scenes, templates, tables, texts, pictures, sounds.</summary>
    string ContentFolder { get; }

    Machine Machine => Machine.Unknown;

    /// <summary>Whether a network is there.</summary>
    bool IsOnline => true;

    void OpenAddress(string address);

    /// <summary>Shows a notification outside the game's window, if the system has a way to.</summary>
    void Notify(string title, string text, string? pictureFile) { }
}
