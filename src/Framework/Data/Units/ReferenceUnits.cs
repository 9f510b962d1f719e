using System.Globalization;

namespace Varnok;

/// <summary>The ladder of units.</summary>
public class ReferenceUnits() : ReferenceTable<ReferenceUnit>(ReferenceType.Units)
{
    private Dictionary<long, ReferenceUnit>? _itemsByLevel;

    /// <summary>Of two rows with one level the later counts.</summary>
    public Dictionary<long, ReferenceUnit> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var unit in items) _itemsByLevel[unit.level] = unit;
            return _itemsByLevel;
        }
    }

    /// <summary>The map of a unit one level above the last one.</summary>
    public override JsonMap? NewItem()
    {
        if (base.NewItem() is not { } unit) return null;
        var level = unit.Extract<long>("level") + 1;
        var id = string.Create(CultureInfo.InvariantCulture, $"units.ship0{level:00}");
        var icon = string.Create(CultureInfo.InvariantCulture, $"UI/Icons/Units/unit_{level}");
        unit["level"] = level;
        unit["id"] = id;
        unit["name"] = id + ".name";
        unit["icon"] = unit["iconSlot"] = icon + "_slot";
        unit["iconAction"] = icon + "_track";
        unit["iconHidden"] = icon + "_hidden";
        return unit;
    }

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = null;
    }
}
