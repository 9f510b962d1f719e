namespace Varnok.QUORLAND;

/// <summary>How far the player's pen has grown.</summary>
public class DataEnclosureTanvel : Data<ReferenceEnclosureTanvel>
{
    public long Level { get; private set; }

    /// <summary>Each step costs more than the one before.</summary>
    public override long PriceDependenceValue => Level;

    public bool IsFinished => Reference is { } row && Level >= row.steps;

    /// <summary>Pays for the next step; false if the player can't or nothing is left to build.</summary>
    public bool Upgrade(IPayer payer)
    {
        if (IsFinished || Reference?.price.Pay(payer) != true) return false;
        Level++;
        Send();
        return true;
    }
}

public class DataEnclosuresTanvel() : DataCollection<DataEnclosureTanvel>(ReferenceType.Lorrish);
