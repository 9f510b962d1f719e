using System.Globalization;
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>A swatch of the selected car.</summary>
public class ItemColorDromlet : UIBase, IUIItem
{
    public Image? image;
    public Image? accent;
    public Button? button;
    public Image? ads;

    /// <summary>What it costs, for one that is paid in coins.</summary>
    public Text? price;

    [ContentKey("sound")]
    public int soundBuy = -1;

    public Image? current;

    private DataColorDromlet? _dataColor;

    public UIItemType ItemType => UIItemType.ItemColor;

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        _dataColor ??= parameters.Get<DataColorDromlet>();
        UpdateData();
    }

    public void UpdateData()
    {
        if (_dataColor is not { } color) return;
        image?.Color = color.Reference?.color ?? Color.White;
        accent?.Color = color.Reference?.accent ?? Color.Clear;
        ads?.Object.SetActive(!color.Bought && color.Price == null);
        price?.Object.SetActive(color.Price != null);
        if (color.Price != null && Payer is { } payer) price?.Value = color.Price.GetAmount(payer).ToString(CultureInfo.InvariantCulture);
        current?.Object.SetActive(color.IsCurrent);
    }

    public void OnButtonClick()
    {
        if (_dataColor != null) Transform.TweenScale(AfterTween);
    }

    public void AfterTween()
    {
        if (_dataColor is not { } color) return;
        if (color.Bought)
        {
            if (color.DataCollection is DataColorsDromlet colors) colors.Current = color;
        }
        else if (color.Price is { } coins)
        {
            if (Payer is not { } buyer || !coins.Pay(buyer))
            {
                ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "taxi_no_coins");
                return;
            }

            if (soundBuy >= 0) Sounds?.Play(soundBuy);
            color.Buy();
        }
        else if (Payer is { } payer && GetRefs<ReferenceUnitsDromlet>(ReferenceType.Units)?.PriceColor is { } price && Films.AreReady(price, payer))
        {
            price.Pay(payer, OnPay);
        }
    }

    public void OnPay(bool paid)
    {
        if (paid) _dataColor?.Buy();
        else Log.Info("Can't buy color!", this);
    }

    protected override void OnStart() => button?.Click += OnButtonClick;
}
