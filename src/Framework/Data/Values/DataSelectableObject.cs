namespace Varnok;

/// <summary>Whether a thing is the one that the player picked.</summary>
public class DataSelectableObject : Data<ReferenceSelectableObject>
{
    /// <summary>Set it to change the value without telling anybody.</summary>
    [Saved("value")]
    public bool IsCurrent { get; set; }

    public void SetCurrent(bool value)
    {
        if (IsCurrent == value) return;
        IsCurrent = value;
        Send();
    }

    protected override void OnCreated() => IsCurrent = Reference!.isDefault;
}
