using Varnok.Engine;

namespace Varnok;

/// <summary>The player's side of an exchange.</summary>
public class DataAction : Data<ReferenceAction>
{
    /// <summary>Kept with the record.</summary>
    [Saved("reward")]
    public long RewardSummary { get; private set; }

    /// <summary>Pays the price and takes the reward. What has no reward to give costs nothing.</summary>
    public bool Buy(IPayer payer)
    {
        if (Reference is not { } action) return false;
        if (action.reward.FindRecord(payer) == null)
        {
            Log.Error($"Resource ID: {action.reward.ResourceId} was not found!");
            return false;
        }

        return action.price.Pay(payer) && action.reward.Pay(payer, null, (long)action.reward.amount);
    }
}

/// <summary>The player's exchanges.</summary>
public class DataActions() : DataCollection<DataAction>(ReferenceType.Actions);
