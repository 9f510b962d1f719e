namespace Varnok;

/// <summary>What the player has of a weapon. At first those without a price are his; one that costs experience opens when he has that much.</summary>
public class DataWeapon : Data<ReferenceWeapon>
{
    public bool Bought { get; private set; }

    /// <summary>In use. Whoever selects another one takes it from this.</summary>
    public bool Used { get; private set; }

    public bool IsOpen => Unit.Experience >= Experience;

    /// <summary>With which it opens; 0 for one that was the player's before.</summary>
    public double Experience => Bought || Reference == null ? 0 : Reference.price.amount;

    public void SetUse(bool value)
    {
        Used = value;
        Send();
    }

    public void SetBought(bool value)
    {
        Bought = value;
        Send();
    }

    public bool Buy(IPayer payer)
    {
        if (Bought || Reference?.price.Pay(payer) != true) return false;
        SetBought(true);
        return true;
    }

    protected override void OnCreated() => (Bought, Used) = (Reference!.price.amount == 0, Reference.defaultState);
}
