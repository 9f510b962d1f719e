namespace Varnok.Engine;

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Lets the player switch off the one that is on.</summary>
    public bool AllowNone { get; set; }

    public Toggle? On => _toggles.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn) Choose(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    /// <summary>Switches the others off.</summary>
    internal void Choose(Toggle chosen)
    {
        // The new one is on already, so the old one may go off. A listener may change the group meanwhile.
        for (var i = _toggles.Count - 1; i >= 0; i--)
            if (i < _toggles.Count && _toggles[i] != chosen && _toggles[i].IsOn) _toggles[i].SwitchOff();
    }
}
