namespace Varnok;

/// <summary>An exchange: a price for a reward.</summary>
public abstract class ReferenceActionBase : Reference
{
    public ReferenceRewardUniversal reward = new();

    /// <summary>What buttons pay that know actions of any kind.</summary>
    public virtual IPrice? Price { get; set; }

    public virtual ReferenceRewardUniversal Reward => reward;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["reward"] = reward.Serialize();
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        reward = new ReferenceRewardUniversal(dictionary.Extract<JsonMap>("reward"));
    }
}
