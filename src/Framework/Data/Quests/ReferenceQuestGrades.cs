namespace Varnok;

/// <summary>The grades of a quest.</summary>
public class ReferenceQuestGrades() : ReferenceTable<ReferenceQuestGrade>(ReferenceType.QuestsGrades)
{
    private Dictionary<long, ReferenceQuestGrade>? _itemsByLevel;

    public Dictionary<long, ReferenceQuestGrade> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var grade in items) _itemsByLevel[grade.level] = grade;
            return _itemsByLevel;
        }
    }

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = null;
    }
}
