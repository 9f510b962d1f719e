using Varnok.Engine;

namespace Varnok;

/// <summary>One step of a quest: the amount to reach and what it pays.</summary>
public class ReferenceQuestGrade : Reference
{
    private const float LeastAlpha = 0.1f;

    /// <summary>The player starts at level 0.</summary>
    public long level = 1;

    public double amount = 1;
    public ReferenceRewardUniversal? reward;

    /// <summary>What quests that ask for a resource pay instead.</summary>
    public ReferenceRewardsUniversal? rewards;

    /// <summary>The icon while the grade is not reached.</summary>
    [ContentKey("picture")]
    public string iconUnactive = "";

    public ReferenceQuestGrade() => type = ReferenceType.QuestsGrades;

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        reward ??= new ReferenceRewardUniversal();
        if (reward.color.A < LeastAlpha) reward.color = Color.White;
    }
}
