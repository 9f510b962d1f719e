namespace Varnok.DROMLET;

/// <summary>Things that are paid by watching a film.</summary>
public static class Films
{
    /// <summary>Whether there is a film to pay with; if not, the player is told: the next one takes some seconds to come.</summary>
    public static bool AreReady(IPrice price, IPayer payer)
    {
        var ready = price.Check(payer);
        if (!ready) ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "taxi_no_film");
        return ready;
    }
}
