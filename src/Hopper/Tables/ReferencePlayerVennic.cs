namespace Varnok;

/// <summary>How the hero hops. Lengths are in units of the world, times in seconds.</summary>
public class ReferencePlayerVennic : Reference
{
    /// <summary>Rest after a landing.</summary>
    public float jumpDelay;

    /// <summary>Upward speed of the shortest hop, and of the longest.</summary>
    public float jumpForce;
    public float maximumJumpForce;

    /// <summary>Sideways speed.</summary>
    public float jumpSpeed;

    /// <summary>Who flies longer is lost.</summary>
    public float jumpFlightDuration;

    /// <summary>How long the button is held for full force.</summary>
    public float jumpMovementDuration;

    public float gravityScale;

    /// <summary>Sideways speed lost in a second.</summary>
    public float linearDrag;

    /// <summary>Of a fall.</summary>
    public float maximumSpeed;

    /// <summary>Height at full force, and how far he sinks.</summary>
    public float finalScaleCoefficent;
    public float finalPositionCoefficent;

    /// <summary>Shares of the power bar: what comes back in a second, and what a hop takes.</summary>
    public float powerBarRestoringSpeed;
    public float powerCostPerOneMove;
}

public class ReferencePlayersVennic() : ReferenceTable<ReferencePlayerVennic>(ReferenceType.Players);
