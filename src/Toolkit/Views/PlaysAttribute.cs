namespace UTTools;

/// <summary>Says which animations the code asks of the view in this field, so that a check finds those that content forgot.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PlaysAttribute(params UIAnimationEvent[] animations) : Attribute
{
    public IReadOnlyList<UIAnimationEvent> Animations => animations;
}
