namespace Varnok;

/// <summary>Groups of audio sources with a common volume.</summary>
public enum AudioSourceType
{
    None = -1,
    Interface = 0,
    Music = 1,
    Speech = 2,
    Sound3D = 3,
}
