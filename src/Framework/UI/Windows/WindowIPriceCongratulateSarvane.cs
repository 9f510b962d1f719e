namespace Varnok;

/// <summary>Shows a reward that was taken or a thing that was bought.</summary>
public class WindowIPriceCongratulateSarvane : WindowCongratulateSarvane
{
    private IPrice? _bonus;

    /// <summary>Takes the price and, where given, the page to return to.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _bonus = parameters.Get<IPrice>();
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (_bonus == null) return;
        imgUpgradeIcon.Show(IconOf(_bonus));
        if (txtUpgradeDescription == null || Payer is not { } payer) return;
        var amount = _bonus.GetAmountString(payer);
        txtUpgradeDescription.Value = _bonus.TextRight.Length > 0 ? _bonus.TextRight.Translate().Format(amount) : amount.Translate();
    }
}
