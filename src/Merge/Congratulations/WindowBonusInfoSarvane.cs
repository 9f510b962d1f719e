using Varnok.Engine;

namespace Varnok;

/// <summary>Names a bonus that was just bought or won, for some seconds.</summary>
public class WindowBonusInfoSarvane : Window
{
    public Text? txtBonusName;
    public Image? imgBonusIcon;

    /// <summary>Seconds until the window closes by itself.</summary>
    public int timeoutSec = 5;

    private IPrice? _price;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _price = parameters.Get<IPrice>();
        UpdateInfo();
        Close(timeoutSec);
    }

    public void UpdateInfo()
    {
        if (_price == null) return;
        imgBonusIcon.Show(WindowCongratulateSarvane.IconOf(_price));
        if (txtBonusName == null || Payer is not { } payer) return;
        txtBonusName.Value = _price.TextRight.Length > 0 ? _price.TextRight.Translate() : _price.GetAmountString(payer).Translate();
    }
}
