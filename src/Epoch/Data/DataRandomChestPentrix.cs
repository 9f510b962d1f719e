namespace Varnok;

/// <summary>The player's side of a flying chest.</summary>
public class DataRandomChestPentrix : Data
{
    public DataRandomChestPentrix(JsonMap? dictionary) => Deserealize(dictionary);

    public DataRandomChestPentrix(string id, ReferenceRandomChestPentrix row) : base(id, row) { }

    public override ReferenceRandomChestPentrix? Reference => base.Reference as ReferenceRandomChestPentrix;

    /// <summary>Shows the advertisement that opens the chest; the callback hears how it ended.</summary>
    public bool Buy(IPayer payer, Action<bool>? callback) => Reference?.price.Pay(payer, callback) ?? false;
}

/// <summary>The player's flying chests.</summary>
public class DataRandomChestsPentrix : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.RandomBonuses;

    public new ReferenceRandomChestsPentrix? Reference => base.Reference as ReferenceRandomChestsPentrix;

    public override Data? Create(JsonMap dictionary) => new DataRandomChestPentrix(dictionary);

    public override Data? Create(IReference row) => row is ReferenceRandomChestPentrix chest ? new DataRandomChestPentrix(NextId(), chest) : null;
}
