namespace Varnok.Engine;

/// <summary>The end of a limb that can be led to a place.</summary>
public enum IkGoal
{
    LeftFoot,
    RightFoot,
    LeftHand,
    RightHand,
}
