/*
 * Draws one paint of a car, or a text in its place when no colour was handed over. Initialize
 * stores the colour and UpdateData draws its state. A click first plays a scale tween; AfterTween
 * then makes a bought colour current or starts the payment, which ends in OnPay.
 */
using Varnok.DROMLET;
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>A swatch of the selected car. One without a colour tells what the others cost.</summary>
public class ItemColorDromlet : UIBase, IUIItem
{
    public Image? image;
    public Image? accent;
    public SceneObject? images;
    public SceneObject? texts;
    public Button? button;
    public Image? ads;

    public Image? current;

    private DataColorDromlet? _dataColor;

    public UIItemType ItemType => UIItemType.ItemColor;

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        // The first colour stays, so a later call without parameters just redraws.
        _dataColor ??= parameters.Get<DataColorDromlet>();
        UpdateData();
    }

    public void UpdateData()
    {
        images?.SetActive(_dataColor != null);
        texts?.SetActive(_dataColor == null);
        if (_dataColor is not { } color) return;
        image?.Color = color.Reference?.color ?? Color.White;
        accent?.Color = color.Reference?.accent ?? Color.Clear;
        ads?.Object.SetActive(!color.Bought);
        current?.Object.SetActive(color.IsCurrent);
    }

    public void OnButtonClick()
    {
        // The text swatch has no colour and ignores the click.
        if (_dataColor != null) Transform.TweenScale(AfterTween);
    }

    public void AfterTween()
    {
        if (_dataColor is not { } color) return;
        // Choosing costs nothing once the colour is bought; otherwise payment starts if payer,
        // price and film are there.
        if (color.Bought)
        {
            if (color.DataCollection is DataColorsDromlet colors) colors.Current = color;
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
