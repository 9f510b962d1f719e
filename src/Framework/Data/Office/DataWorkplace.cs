namespace Varnok;

/// <summary>A workplace in a room.</summary>
public class DataWorkplace : Data
{
    public long Grade { get; private set; }
}
