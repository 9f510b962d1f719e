namespace Varnok;

/// <summary>Met while this is the highest level that the player has ever had.</summary>
public class RequirementUnitLevelEqual : RequirementUnitLevel
{
    public RequirementUnitLevelEqual() { }

    public RequirementUnitLevelEqual(JsonMap? dictionary) => Deserealize(dictionary);

    public override string RequirementType => "requirement.unitLevelEqual";

    public override bool Check(IPayer payer) => payer.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.MaxLevel == unitLevel;
}
