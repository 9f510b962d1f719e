namespace Varnok;

/// <summary>A table of units that stand above each other in levels.</summary>
public abstract class UnitLadder<TRow>() : ReferenceTable<TRow>(ReferenceType.Units) where TRow : ReferenceUnit
{
    private Dictionary<long, TRow>? _itemsByLevel;

    /// <summary>Of several rows with one level the last counts.</summary>
    public Dictionary<long, TRow> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var unit in items) _itemsByLevel[unit.level] = unit;
            return _itemsByLevel;
        }
    }

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = null;
    }
}
