/*
 * Shows the icon of one hero and reports a press on its button. Init ties the button to
 * OnItemClick, while Initialize takes the hero and hands UpdateData to Follow for him and his
 * purchase.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A hero who comes along for one run.</summary>
public class ItemSkinOffer : UIBase, IUIItem
{
    public Image? skinIcon;
    public Button? applySkinButton;

    private DataUnitVennic? _dataUnit;

    public UIItemType ItemType => UIItemType.ItemSkinOffer;

    public int ID => Object.Id;

    public override void Init()
    {
        base.Init();
        applySkinButton.OnPress(OnItemClick);
    }

    public void Initialize(params object?[] parameters)
    {
        _dataUnit = parameters.Get<DataUnitVennic>();
        Follow(_dataUnit, UpdateData);
        Follow(_dataUnit?.DataPurchase, UpdateData);
        UpdateData();
    }

    public void UpdateData() => skinIcon.Show(_dataUnit?.Reference?.Icon);

    public void OnItemClick()
    {
        if (_dataUnit == null) return;
        Log.Info($"ItemClicked {_dataUnit.Id}", this);
        // The page goes along with the hero, which the click in ItemLevelSkin does not send, so a
        // receiver can tell an offer from a choice in the row.
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemClick, _dataUnit, Page.SkinOffer);
    }

    public void Select() => OnItemClick();

    public void DestroySelf() => Object.Destroy();

    public void Move(int index) { }
}
