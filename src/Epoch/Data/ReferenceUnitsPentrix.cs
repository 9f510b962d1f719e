using System.Globalization;

namespace Varnok;

/// <summary>The creatures of all epochs and branches. Ids count from 0: level 7 of branch a is "pentrix.units.6.a".</summary>
public class ReferenceUnitsPentrix : UnitLadder<ReferenceUnitPentrix>
{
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
}
