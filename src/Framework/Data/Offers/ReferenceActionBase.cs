namespace Varnok;

/// <summary>An exchange: a price for a reward.</summary>
public abstract class ReferenceActionBase : Reference
{
    public ReferenceRewardUniversal reward = new();

    /// <summary>What buttons pay that know actions of any kind.</summary>
    public virtual IPrice? Price { get; set; }

    public virtual ReferenceRewardUniversal Reward => reward;
}
