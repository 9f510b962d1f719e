namespace Varnok;

/// <summary>Always allows them. No game uses it.</summary>
public class InterstitialCheckerBase : IInterstitialChecker
{
    public virtual bool Check(IPayer payer) => true;
}
