namespace Varnok.Engine;

/// <summary>What the game runs on. The speed is in gigahertz, the memory in megabytes; 0 is unknown.</summary>
public sealed record Machine(string Platform, string Processor, int Cores, double Speed, long Memory)
{
    public static readonly Machine Unknown = new("", "", 0, 0, 0);
}
