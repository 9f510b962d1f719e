namespace Varnok;

/// <summary>A camera that the player can switch to.</summary>
public interface ICamera
{
    string Name { get; }

    /// <summary>Shows the game itself; the others are places to watch from.</summary>
    bool IsMain { get; }

    void RegisterInSwitcher();

    void UnRegisterInSwitcher();

    void Activate(bool on);
}

/// <summary>Knows the cameras between which one switches.</summary>
public interface ICameraSwitcher
{
    void AddCamera(ICamera camera);

    void RemoveCamera(ICamera camera);
}
