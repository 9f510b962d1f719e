using Varnok.Engine;

namespace Varnok;

/// <summary>How often the player used a time warp.</summary>
public class DataTimeWarp : Data<ReferenceTimeWarp>
{
    public long Count { get; protected set; }

    /// <summary>What one warp pays now.</summary>
    public override double AmountValue => VelmoreBase.Profile is { } profile ? Reference?.reward.GetAmount(profile) ?? 0 : 0;

    public override string AmountString => VelmoreBase.Profile is { } profile ? Reference?.reward.GetAmountString(profile) ?? "" : "";

    public virtual bool Buy(IPayer payer)
    {
        if (Reference?.price.Pay(payer) == true) return Reward(null, payer, 1);
        Log.Info($"Can't buy '{ReferenceId}'");
        return false;
    }

    /// <summary>Pays the income of the warp's time.</summary>
    public override bool Reward(IPrice? price, IPayer payer, long count)
    {
        Reference?.reward.Pay(payer);
        Count++;
        Send();
        return true;
    }
}

/// <summary>The player's time warps.</summary>
public class DataTimeWarps() : DataCollection<DataTimeWarp>(ReferenceType.TimeWarps);
