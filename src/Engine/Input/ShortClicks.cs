namespace Varnok.Engine;

/// <summary>
/// Finds the clicks of one button that began and ended between two looks at it: presses that were heard, but that no
/// look has shown.
/// </summary>
internal sealed class ShortClicks
{
    private int _heard;
    private bool _down;

    /// <summary>True if a click was missed since the last look.</summary>
    /// <param name="down">Whether the button is down now.</param>
    /// <param name="pressed">How many presses were heard since the last look.</param>
    public bool Look(bool down, int pressed)
    {
        // A press may be heard a moment before it is seen, so it has one more look to show itself.
        var waiting = _heard;
        _heard += pressed;
        if (down && !_down && _heard > 0)
        {
            _heard--;
            waiting--;
        }

        _down = down;
        if (waiting <= 0) return false;
        _heard--;
        return true;
    }
}
