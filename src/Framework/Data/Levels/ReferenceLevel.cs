using Varnok.Engine;

namespace Varnok;

/// <summary>A level of the games that are played level by level.</summary>
public class ReferenceLevel : Reference, IFilled
{
    private const double FirstReward = 100;
    private const double RewardGrowth = 1.01;

    /// <summary>Seconds to finish it in.</summary>
    public long time = 30;

    public long moves = 10;
    public long difficult;
    public ReferenceRewardUniversal? reward;
    public long color = -1;

    public long Color => color;

    public long Difficult => difficult;

    public ReferenceRewardUniversal? Reward => reward;

    /// <summary>The reward follows from the level's place, whatever the map says of it.</summary>
    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        OnFilled();
    }

    public void OnFilled()
    {
        reward ??= new ReferenceRewardUniversal();
        reward.id = id + ".reward";
        reward.amount = ExtensionMethods.Round(FirstReward * Math.Pow(RewardGrowth, order), 0);
        reward.resourceType = ReferenceType.Resources;
        reward.resourceId = "resources.money";
        if (prefab.Length == 0) prefab = $"Prefabs/Stages/stages.{order}";
    }
}
