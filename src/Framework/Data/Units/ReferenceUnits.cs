/*
 * Makes the map for a further unit by taking the base table's map, raising its level by one and
 * rebuilding the id, name and icon paths to match.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The ladder of units.</summary>
public class ReferenceUnits : UnitLadder<ReferenceUnit>
{
    /// <summary>The map of a unit one level above the last one.</summary>
    public override JsonMap? NewItem()
    {
        if (base.NewItem() is not { } unit) return null;
        var level = unit.Extract<long>("level") + 1;
        // Level 7 gives units.ship007, 12 gives units.ship012 and 100 gives units.ship0100.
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
}
