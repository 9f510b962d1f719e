namespace Varnok.Engine;

/// <summary>Marks the place from which the player hears the world.</summary>
public sealed class AudioListener : Component;
