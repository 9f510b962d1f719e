namespace Varnok;

/// <summary>Met while the player's rank is below a level.</summary>
public class RequirementUserLevel : Requirement
{
    public long level = 1;

    public RequirementUserLevel() { }

    public RequirementUserLevel(JsonMap? dictionary) => Deserealize(dictionary);

    public override string RequirementType => "requirement.userLevel";

    public override bool Check(IPayer payer) => VelmoreBase.RankSystem?.Current?.Level < level;
}
