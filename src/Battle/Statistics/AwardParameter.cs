namespace Varnok;

/// <summary>What each unit of a statistic pays.</summary>
public class AwardParameter
{
    public StatisticParameter parameterType = StatisticParameter.None;
    public int experience;
    public int credits;
}
