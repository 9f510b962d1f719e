namespace Varnok;

/// <summary>Where the player is in a sequence of rewards. The position lies in a whole number of the player's.</summary>
public class DataRewardCounter : Data<ReferenceRewardCounter>
{
    private DataLong? _counter;

    /// <summary>The position of the next reward.</summary>
    public int Counter
    {
        get => unchecked((int)(Position?.Value ?? 0));
        set => Position?.Set(value);
    }

    private DataLong? Position =>
        _counter ??= Reference is { } row ? ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, row.dataCounterId) : null;

    private List<ReferenceRewardUniversal> Rewards => Reference?.rewards.items ?? [];

    private ReferenceRewardUniversal? Current => Counter is var at && at >= 0 && at < Rewards.Count ? Rewards[at] : null;

    /// <summary>The next reward, for the caller to pay; nothing after the last one.</summary>
    public ReferenceRewardUniversal? Get()
    {
        if (Current is not { } reward) return null;
        var next = Counter + 1;
        Counter = next >= Rewards.Count && Reference!.autoCycle ? 0 : next;
        return reward;
    }

    /// <summary>What the next reward will give.</summary>
    public double GetAmount(IPayer payer) => Current?.GetAmount(payer) ?? 0;

    /// <summary>Back to the first reward.</summary>
    public override void Reset()
    {
        Counter = 0;
        Send();
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Send();
        return true;
    }
}

/// <summary>The player's sequences of rewards.</summary>
public class DataRewardsCounter() : DataCollection<DataRewardCounter>(ReferenceType.RewardsCounter);
