/*
 * Shows the icon and the amount of a reward, then closes after showTime seconds.
 */
using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>What was in the chest.</summary>
public class PanelBonusItem : Informer
{
    public Image? bonusIcon;
    public Text? bonusName;

    /// <summary>Seconds.</summary>
    public int showTime = 2;

    protected override int Vibration => 60;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<IPrice>() is { } reward)
        {
            // The icon is read through ReferencePrice, so another kind of IPrice passes null to
            // Show.
            bonusIcon.Show((reward as ReferencePrice)?.Icon);
            if (string.IsNullOrEmpty(reward.TextRight)) Log.Error("Text Right for reward in PanelBonusItem is null or empty!", this);
            if (Payer is { } payer) bonusName?.Value = reward.TextRight.Translate().Format(reward.GetAmountString(payer));
        }

        // Stands outside the condition so that the panel also closes when no reward came with the
        // message.
        Close(showTime);
    }
}
