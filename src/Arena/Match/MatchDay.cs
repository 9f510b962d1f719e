using Varnok.Engine;

namespace Varnok;

/// <summary>What sets a match apart from the last one: what lies in the streets, what happens there, and the light over them.</summary>
public class MatchDay
{
    [ContentKey("text")]
    public string name = "";

    /// <summary>What it means, said as the match begins.</summary>
    [ContentKey("text")]
    public string hint = "";

    public Sprite? icon;

    /// <summary>Templates of the power-ups, in place of the usual ones.</summary>
    public List<string> bonuses = [];

    /// <summary>How many come with a wave, and with how many in the town no wave comes.</summary>
    public Clamper wave = new(4, 6, 8);
    public int most = 40;

    /// <summary>So many statues stand in the town; 0 for as many as usual.</summary>
    public int statues;

    /// <summary>So many people stand around each of them.</summary>
    public int admirers;

    /// <summary>With so many seconds left there are street parties, in place of the usual ones.</summary>
    public int[] partiesAt = [];

    /// <summary>With so many people more everybody begins.</summary>
    public int friends;

    public Color sun = new(1.03f, 0.99f, 0.92f);
    public Color shade = new(0.67f, 0.67f, 0.79f);
}
