/*
 * The empty Init skips the base's checks, question and time update.
 */
namespace Varnok;

/// <summary>Never asks.</summary>
public class RateUsHelperVennic : RateUsHelperBase
{
    public override void Init(IPayer payer) { }
}
