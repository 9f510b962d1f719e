namespace Varnok;

/// <summary>The player's time warps.</summary>
public class DataTimeWarps : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.TimeWarps;

    public override Data? Create(JsonMap dictionary) => new DataTimeWarp(dictionary);

    public override Data? Create(IReference row) => row is ReferenceTimeWarp warp ? new DataTimeWarp(NextId(), warp) : null;
}
