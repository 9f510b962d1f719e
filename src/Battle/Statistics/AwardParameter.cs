namespace Varnok;

/// <summary>What each unit of a statistic pays.</summary>
public class AwardParameter
{
    public StatisticParameter parameterType = StatisticParameter.None;
    public float experience;
    public int credits;
}
