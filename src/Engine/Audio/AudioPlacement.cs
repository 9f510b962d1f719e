namespace Varnok.Engine;

public enum AudioRolloff
{
    Logarithmic,
    Linear,
    Custom,
}

/// <summary>How a source would sound from a place in the world. Kept with the source; the game's sound service makes distant sounds softer.</summary>
public sealed record AudioPlacement
{
    public float DopplerLevel { get; set; } = 1;
    public float Spread { get; set; }
    public float MaxDistance { get; set; } = 500;
    public AudioRolloff Rolloff { get; set; }
    public float SpatialBlend { get; set; }
    public AnimationCurve? RolloffCurve { get; set; }
    public AnimationCurve? SpreadCurve { get; set; }
    public AnimationCurve? SpatialBlendCurve { get; set; }
    public AnimationCurve? ReverbZoneMixCurve { get; set; }
}
