namespace Varnok;

/// <summary>A game's own condition for advertisements between screens. No game uses it.</summary>
public interface IInterstitialChecker
{
    bool Check(IPayer payer);
}
