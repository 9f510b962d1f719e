using Varnok.Engine;

namespace Varnok;

/// <summary>For whose eyes a hand is placed.</summary>
public enum IKType
{
    None = 0,
    FirstPerson = 1,
    ThirdPerson = 2,
}

/// <summary>A hand or foot that belongs to a place of a model.</summary>
public interface IIKElement
{
    bool Active { get; set; }
    IkGoal Goal { get; }
    IKType Type { get; }

    void Enable(Animator animator, bool value);
}

public class IKElement : IIKElement
{
    public string name = "";
    public IkGoal goal = IkGoal.RightHand;
    public Transform? targetPosition;
    public bool active = true;
    public IKType type = IKType.ThirdPerson;

    public Transform? TargetPosition => targetPosition;

    public virtual bool Active
    {
        get => active;
        set => active = value;
    }

    public virtual IkGoal Goal => goal;

    public virtual IKType Type => type;

    /// <summary>Leads the hand to its place, or lets go of it. Without a place it is left to others.</summary>
    public virtual void Enable(Animator animator, bool value)
    {
        if (targetPosition == null) return;
        var weight = value && active && targetPosition.Object.Exists() ? 1 : 0;
        animator.SetIkWeight(goal, weight, weight);
        if (weight == 0) return;
        animator.SetIkPosition(goal, targetPosition.Position);
        animator.SetIkRotation(goal, targetPosition.Rotation);
    }
}
