namespace Varnok;

/// <summary>A visual effect of the game. Its number is its place in the table.</summary>
public class FXEffect : Resource
{
    /// <summary>Turns the effect as the caller wants it; otherwise it keeps the turn of its template.</summary>
    public bool rotateEffect = true;

    /// <summary>Shows the effect above all windows and not above the game's board only.</summary>
    public bool aboveWindows;
}
