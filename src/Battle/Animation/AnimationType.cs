namespace Varnok;

/// <summary>What a character is asked to show.</summary>
public enum AnimationType
{
    None = 0,
    Move = 1,
    Aiming = 2,
    Reload = 3,
    Crouch = 4,
    Attack = 5,
    Grenade = 6,
    Death = 7,
    Hit = 8,
    Jump = 9,
    Respawn = 10,
    State = 11,
    Shoot = 12,
    Climb = 13,
}

/// <summary>How somebody holds himself.</summary>
public enum AnimationState
{
    Normal = 0,
    Guard = 1,
}

/// <summary>Which family of controllers a character's animator has.</summary>
public enum AnimatorLogicType
{
    None = 0,
    RifleLocomotion = 1,
    SquadSoldiers = 2,
    SingleSpeed = 3,
    Animation = 4,
}
