using Varnok.Engine;

namespace Varnok;

/// <summary>A prize that is drawn among others by its weight.</summary>
public class ReferenceRewardWeight : ReferenceRewardUniversal
{
    public long weight = 1;

    /// <summary>Localization key that is shown in place of the amount.</summary>
    [ContentKey("text")]
    public string text = "";

    public override string GetAmountString(IPayer payer) => text.Length > 0 ? text.Translate() : base.GetAmountString(payer);
}
