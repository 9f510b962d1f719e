namespace Varnok;

/// <summary>A window that may have something for the player to take.</summary>
public interface IGiver
{
    /// <summary>Whether it has something now; may be asked while the window is closed.</summary>
    bool HasGift { get; }
}
