namespace Varnok;

/// <summary>A game's own condition for advertisements between screens.</summary>
public interface IInterstitialChecker
{
    bool Check(IPayer payer);
}
