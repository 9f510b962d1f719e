namespace Varnok;

/// <summary>A player on a leaderboard.</summary>
public class DataMember : Data<ReferenceMember>
{
    [Saved("id")]
    public string PlayerId { get; set; } = "";
    public string Nick { get; set; } = "";
    public override double Score { get; set; }

    /// <summary>This member is the player of this game.</summary>
    public bool IsMe { get; set; }

    /// <summary>From 0.</summary>
    public long Place { get; set; }

    /// <summary>The member is out.</summary>
    public bool IsDead { get; set; }
}
