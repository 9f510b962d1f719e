namespace Varnok;

/// <summary>The steps of a tutorial, from 0 on.</summary>
public class ReferenceTutorialSteps() : ReferenceTable<ReferenceTutorialStep>(ReferenceType.TutorialSteps)
{
    private Dictionary<long, ReferenceTutorialStep>? _itemsByLevel;

    /// <summary>Steps by their order; of two with one order the later counts.</summary>
    public Dictionary<long, ReferenceTutorialStep> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var step in items) _itemsByLevel[step.Level] = step;
            return _itemsByLevel;
        }
    }

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = null;
    }
}
