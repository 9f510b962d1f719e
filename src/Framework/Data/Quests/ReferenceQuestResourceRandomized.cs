namespace Varnok;

/// <summary>Have so much of a resource, where the game draws the amount from a range.</summary>
public class ReferenceQuestResourceRandomized : ReferenceQuestResource
{
    public long minValue;
    public long maxValue;
}
