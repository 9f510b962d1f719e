using System.Globalization;

namespace Varnok;

/// <summary>The creatures of all epochs and branches. Ids count from 0: level 7 of branch a is "pentrix.units.6.a".</summary>
public class ReferenceUnitsPentrix() : ReferenceTable<ReferenceUnitPentrix>(ReferenceType.Units)
{
    private Dictionary<long, ReferenceUnitPentrix>? _itemsByLevel;

    /// <summary>Of several rows with one level the last counts.</summary>
    public Dictionary<long, ReferenceUnitPentrix> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var unit in items) _itemsByLevel[unit.level] = unit;
            return _itemsByLevel;
        }
    }

    /// <summary>The map of a creature one level above the last one.</summary>
    public override JsonMap? NewItem()
    {
        if (base.NewItem() is not { } unit) return null;
        var level = unit.Extract<long>("level") + 1;
        var id = string.Create(CultureInfo.InvariantCulture, $"pentrix.units.{level - 1}");
        unit["level"] = level;
        unit["id"] = id;
        unit["name"] = id + ".name";
        unit["icon"] = string.Create(CultureInfo.InvariantCulture, $"UI/Icons/Units/unit.{level - 1}");
        return unit;
    }

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = null;
    }
}
