/*
 * Plays the remote settings service from local JSON. Creation starts a routine that waits a
 * second, reads the file once into a dictionary and raises Updated if that worked. GetInt answers
 * from the dictionary alone, so it gives null for every key until then.
 */
using System.Collections;
using System.Text.Json;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Remote settings out of a file in the player's folder, such as {"longs.ads.freq": 4}. They arrive a moment after the
/// start, as from a server.
/// </summary>
public sealed class RemoteSettingsFile : Component, IRemoteSettings
{
    public const string FileName = "remoteSettings.json";

    private const float AnswerSeconds = 1;

    private readonly Dictionary<string, int> _values = [];

    public event Action? Updated;

    public int? GetInt(string key) => _values.TryGetValue(key, out var value) ? value : null;

    protected override void OnCreate() => StartRoutine(Fetch());

    private IEnumerator Fetch()
    {
        yield return new WaitSeconds(AnswerSeconds);
        if (Read()) Updated?.Invoke();
    }

    private bool Read()
    {
        try
        {
            if (World.Files.Read(FileName) is not { } text) return false;
            using var document = JsonDocument.Parse(text);
            foreach (var entry in document.RootElement.EnumerateObject())
            {
                // 4 is taken; 4.5, "4" or 3000000000 is logged and skipped, and the other entries
                // still count. Of a repeated name the last whole number wins.
                if (entry.Value.ValueKind == JsonValueKind.Number && entry.Value.TryGetInt32(out var value)) _values[entry.Name] = value;
                else Log.Warning($"{FileName}: '{entry.Name}' is no whole number", this);
            }

            return true;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            // A root that is no object, such as [1], ends here too: EnumerateObject throws
            // InvalidOperationException for it.
            Log.Warning($"{FileName} cannot be read: {fault.Message}", this);
            return false;
        }
    }
}
