namespace Varnok;

/// <summary>How well a bot fights: about as well as somebody who plays now and then.</summary>
public class BotSkill
{
    /// <summary>Units a second.</summary>
    public float pace = 4.2f;

    /// <summary>Seconds from seeing an enemy to the first shot.</summary>
    public float reaction = 0.7f;

    /// <summary>How far aside it aims, for each metre of distance.</summary>
    public float spread = 0.08f;

    /// <summary>How closely its aim follows who moves: the share of the way in a second.</summary>
    public float steadiness = 7;

    /// <summary>Degrees a second.</summary>
    public float turn = 300;

    /// <summary>How wide it sees, in degrees.</summary>
    public float sight = 130;

    /// <summary>Seconds for which it knows where somebody was.</summary>
    public float memory = 7;

    /// <summary>Seconds of fire, and of rest between.</summary>
    public float burst = 0.9f;

    public float pause = 0.8f;
}
