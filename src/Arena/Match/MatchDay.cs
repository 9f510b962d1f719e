using Varnok.Engine;

namespace Varnok;

/// <summary>What sets a match apart from the last one: who is in the town, how strong and after whom, what lies in the streets, and the light over them.</summary>
public class MatchDay
{
    [ContentKey("text")]
    public string name = "";

    /// <summary>What to do, said as the match begins.</summary>
    [ContentKey("text")]
    public string hint = "";

    public Sprite? icon;

    /// <summary>How long it takes; 0 for as long as usual.</summary>
    public int seconds;

    /// <summary>With so many people more the player begins.</summary>
    public int friends;

    /// <summary>With how many each rival begins. Without any number there are as many rivals as usual, and they begin alone.</summary>
    public int[] crowds = [];

    /// <summary>Rivals begin and stay so near to the player; 0 for the whole town.</summary>
    public float within;

    /// <summary>How many free people there are, as a share of the usual number.</summary>
    public float people = 1;

    /// <summary>How far people hear the rivals, as a share of the usual distance.</summary>
    public float voice = 1;

    /// <summary>How fast the rivals run, as a share of the usual pace.</summary>
    public float gait = 1;

    /// <summary>Nobody joins a rival freely.</summary>
    public bool areLoners;

    /// <summary>Who is ahead of the player tires, and lets him be once he is far ahead.</summary>
    public bool isFair;

    /// <summary>The team whose leader is a giant: free people fear him, so he can only rob. -1 for none.</summary>
    public int giant = -1;

    /// <summary>So many rivals are after the player whenever they have more people than he has.</summary>
    public int hunters;

    /// <summary>Rivals run from a larger crowd that comes near.</summary>
    public bool areShy;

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

    /// <summary>Light shines in the houses.</summary>
    public bool isDark;

    public Color sun = new(1.03f, 0.99f, 0.92f);
    public Color shade = new(0.67f, 0.67f, 0.79f);
}
