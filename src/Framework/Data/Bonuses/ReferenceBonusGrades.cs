namespace Varnok;

/// <summary>The grades of a permanent bonus, in order.</summary>
public class ReferenceBonusGrades() : ReferenceTable<ReferenceBonusGrade>(ReferenceType.BonusGrades)
{
    private Dictionary<long, ReferenceBonusGrade>? _itemsByLevel;

    public Dictionary<long, ReferenceBonusGrade> ItemsByLevel => _itemsByLevel ??= ByLevel();

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = ByLevel();
    }

    /// <summary>A copy of the last grade, or the first one of an empty list; it is not in the table yet.</summary>
    public override ReferenceBonusGrade CreateItem()
    {
        if (items is not [.., var last]) return new ReferenceBonusGrade { id = "grades.0" };
        var grade = last.Clone();
        grade.icon = last.icon;
        return grade;
    }

    private Dictionary<long, ReferenceBonusGrade> ByLevel()
    {
        var map = new Dictionary<long, ReferenceBonusGrade>();
        foreach (var grade in items) map[grade.level] = grade;
        return map;
    }
}
