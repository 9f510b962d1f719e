namespace Varnok.Balance;

/// <summary>What a stretch of play was like. Times are in seconds.</summary>
public sealed class Session(DateTime begin)
{
    public DateTime Begin { get; } = begin;
    public double Length { get; set; }
    public List<string> News { get; } = [];

    /// <summary>The longest time without news.</summary>
    public double Quiet { get; set; }

    /// <summary>Time in which there was nothing to do but to tap ships at sea.</summary>
    public double Idle { get; set; }

    /// <summary>Time in which the board was full and nothing on it fitted together.</summary>
    public double Stuck { get; set; }

    /// <summary>Seconds of income that the ships have earned while the player was away.</summary>
    public double Away { get; set; }

    public double GemsEarned { get; set; }
    public double GemsSpent { get; set; }
}
