namespace Varnok;

/// <summary>The player's side of a flying chest.</summary>
public class DataRandomChestPentrix : Data<ReferenceRandomChestPentrix>
{
    /// <summary>Shows the advertisement that opens the chest; the callback hears how it ended.</summary>
    public bool Buy(IPayer payer, Action<bool>? callback) => Reference?.price.Pay(payer, callback) ?? false;
}

/// <summary>The player's flying chests.</summary>
public class DataRandomChestsPentrix() : DataCollection<DataRandomChestPentrix>(ReferenceType.RandomBonuses)
{
    public new ReferenceRandomChestsPentrix? Reference => base.Reference as ReferenceRandomChestsPentrix;
}
