namespace Varnok;

/// <summary>A pause and the pulse after it, in milliseconds.</summary>
public class VibroPattern
{
    public float length = 100;
    public float pause = 100;

    public float Length => length;

    public float Pause => pause;
}
