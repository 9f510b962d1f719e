/*
 * Ties a requirement to one unit of the player's collection, looked up by level on first use and
 * kept until the level is set or the row is loaded again.
 */
namespace Varnok;

/// <summary>Met once the player has had a unit of a level. The first level needs nothing.</summary>
public class RequirementUnitLevel : Requirement
{
    private const string IconOfNone = "UI/Icons/Icon_lock";

    public long unitLevel = 1;

    private DataUnitMerge? _dataUnit;

    public RequirementUnitLevel() { }

    public RequirementUnitLevel(JsonMap? dictionary) => Deserealize(dictionary);

    public override string RequirementType => "requirement.unitLevel";

    public long UnitLevel
    {
        get => unitLevel;
        set
        {
            unitLevel = value;
            _dataUnit = null;
        }
    }

    /// <summary>
    /// Only a found unit is kept; after a null result the next read searches again.
    /// </summary>
    public DataUnitMerge? DataUnit =>
        _dataUnit ??= ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.GetUnitByLevel(unitLevel);

    public ReferenceUnit? ReferenceUnit => DataUnit?.Reference;

    public override Data? Watched => DataUnit;

    public override string Icon
    {
        get => ReferenceUnit?.IconHidden ?? IconOfNone;
        set => base.Icon = value;
    }

    /// <summary>
    /// At level 1 the unit passes with an OwnNumber of 0, but a unit that isn't found fails at any
    /// level.
    /// </summary>
    public override bool Check(IPayer payer) => DataUnit is { } unit && (unit.OwnNumber > 0 || unit.Level <= 1);

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        _dataUnit = null;
    }
}
