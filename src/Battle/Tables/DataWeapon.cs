namespace Varnok;

/// <summary>What the player has of a weapon. At first all are his; a price counts where a stored record says that it isn't bought.</summary>
public class DataWeapon : Data<ReferenceWeapon>
{
    public bool Bought { get; private set; }

    /// <summary>In use. Whoever selects another one takes it from this.</summary>
    public bool Used { get; private set; }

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

    protected override void OnCreated() => (Bought, Used) = (true, Reference!.defaultState);
}
