namespace Varnok;

/// <summary>How often advertisements come between screens, by placement; what has no entry shares the common one.</summary>
public class InterstitialFrequenceSystem
{
    private const string Common = "common";

    public InterstitialFrequenceSettings[] settings = [new()];

    private Dictionary<string, InterstitialFrequenceSettings>? _settingsDict;

    /// <summary>Counts a request and tells whether it is one that may be granted.</summary>
    public bool Check(string placement)
    {
        if (_settingsDict == null)
        {
            _settingsDict = [];
            foreach (var entry in settings) _settingsDict[entry.id] = entry;
        }

        var found = _settingsDict.GetValueOrDefault(placement.Length > 0 ? placement : Common) ?? _settingsDict.GetValueOrDefault(Common);
        return found?.Check() == true;
    }
}
