namespace Varnok;

/// <summary>Whether a thing is the one that the player picked.</summary>
public class DataSelectableObject : Data
{
    public DataSelectableObject(JsonMap? dictionary) => Deserealize(dictionary);

    public DataSelectableObject(string id, ReferenceSelectableObject row) : base(id, row) => IsCurrent = row.isDefault;

    /// <summary>Set it to change the value without telling anybody.</summary>
    [Saved("value")]
    public bool IsCurrent { get; set; }

    public override ReferenceSelectableObject? Reference => base.Reference as ReferenceSelectableObject;

    public void SetCurrent(bool value)
    {
        if (IsCurrent == value) return;
        IsCurrent = value;
        Send();
    }
}
