using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Asks before gems are spent.</summary>
public class WindowPurchaseConfirm : WindowLorrish
{
    public Button? btnAction;
    public Image? icon;
    public Text? text;
    public Text? price;

    private IShopItemData? _data;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() =>
        {
            _data!.Buy(Profile!, true);
            Close();
        });
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _data = parameters.Get<IShopItemData>()!;
        icon.Show(_data.Icon);
        text!.Value = (_data.Name[..^"name".Length] + "title").Translate();
        if (_data.TimeWarp is { } warp) text.Value = "label_value".Translate().Format(text.Value, "popup_gold".Translate().Format(DataTimeWarpLorrish.Worth(warp).ToFormatNumberLorrish(3)));
        price!.Value = _data.Price.amount.ToFormatNumberLorrish(3);
    }
}
