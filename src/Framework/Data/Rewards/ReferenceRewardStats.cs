using Varnok.Engine;

namespace Varnok;

/// <summary>A reward for the result of a match: points for its statistics, times a factor for others.</summary>
public class ReferenceRewardStats : ReferenceRewardAds
{
    public List<ParameterValue> additiveParameters = [];
    public List<ParameterValue> multiplyParameters = [];

    private Dictionary<string, double>? _stats;

    public override string PriceType => "reward.stats";

    /// <summary>The match whose result counts; set it on a copy of the row.</summary>
    public void SetDictionary(Dictionary<string, double> stats) => _stats = stats;

    public override double GetAmount(IPayer payer, long count = 1)
    {
        if (_stats != null) return ExtensionMethods.Round(Sum(additiveParameters) * (1 + Sum(multiplyParameters)), 0);
        Log.Error("Stats is null!!!");
        return 0;
    }

    private double Sum(List<ParameterValue> parameters) =>
        parameters.Sum(parameter => _stats!.GetValueOrDefault(parameter.Key) * parameter.Value);
}

/// <summary>Rewards for the results of matches.</summary>
public class ReferenceRewardsStats() : ReferenceTable<ReferenceRewardStats>(ReferenceType.Rewards);
