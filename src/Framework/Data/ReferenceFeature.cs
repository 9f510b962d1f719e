namespace Varnok;

/// <summary>A part of the game that opens when a requirement is met, as a rule a ship's level.</summary>
public class ReferenceFeature : Reference
{
    public Requirement? requirement;

    public ReferenceFeature() { }

    public ReferenceFeature(JsonMap? dictionary) => Deserealize(dictionary);
}
