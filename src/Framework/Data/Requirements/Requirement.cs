namespace Varnok;

/// <summary>Base of the conditions that stand in design rows. The plain one is always met.</summary>
public abstract class Requirement : ReferenceIcon, IRequirement
{
    public string description = "";

    protected Requirement() => type = ReferenceType.Requirement;

    public abstract string RequirementType { get; }

    public virtual bool IsNull => false;

    public virtual string Description
    {
        get => description;
        set => description = value;
    }

    /// <summary>The player's record on which the answer depends, for whoever wants to check again when it changes.</summary>
    public virtual Data? Watched => null;

    public virtual string Text(IPayer payer) => "";

    public virtual bool Check(IPayer payer) => true;

    public virtual void Update(IPayer payer) { }

    public virtual double Percent(IPayer payer) => 1;

    public virtual double Count(IPayer payer) => 0;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["requirementType"] = RequirementType;
        return dictionary;
    }
}
