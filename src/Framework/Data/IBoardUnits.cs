namespace Varnok;

/// <summary>The collection of units, as quests that count merges see it.</summary>
public interface IBoardUnits
{
    /// <summary>Two units have become one.</summary>
    event Action OnMerge;
}
