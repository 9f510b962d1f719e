namespace Varnok;

/// <summary>Whether a stage is the one that is played, and whether it is finished.</summary>
public class DataStageVennic : Data<ReferenceStageVennic>
{
    public bool Current { get; set; }

    /// <summary>Finished. The first stage counts as such from the start.</summary>
    public bool Bought { get; private set; }

    /// <summary>Tells nobody: the change of the current stage, which follows, does.</summary>
    public void SetBought() => Bought = true;

    public void SetCurrent(bool value)
    {
        if (Current == value) return;
        Current = value;
        Send();
    }

    protected override void OnCreated() => Current = Bought = Reference!.isDefault;
}
