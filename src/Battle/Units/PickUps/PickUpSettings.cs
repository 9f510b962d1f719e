namespace Varnok;

/// <summary>What a kind of bonus does: a file of its name in "tables/pickups".</summary>
public class PickUpSettings
{
    public string name = "";

    /// <summary>Only permanent ones: a bonus has no time of its own.</summary>
    public ImpactType type = ImpactType.Permanent;

    public BuffInteractorType interactor;
    public Settings settings = new();
}
