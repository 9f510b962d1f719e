namespace Varnok;

/// <summary>A team of a match.</summary>
public class TeamNet
{
    public List<INetPlayer> Players { get; } = [];

    public int Score { get; set; }
}
