namespace Varnok;

/// <summary>Always allows them.</summary>
public class InterstitialCheckerBase : IInterstitialChecker
{
    public virtual bool Check(IPayer payer) => true;
}
