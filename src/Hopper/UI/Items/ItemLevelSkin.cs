/*
 * Draws one hero as a cell of a row and reports a click on him. Initialize takes the hero from its
 * parameters, hands UpdateData to Follow for both him and his purchase, and draws once.
 * OnItemClick in the base calls Announce here, which sends the hero with ItemClick.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A hero in the window of heroes.</summary>
public class ItemLevelSkin : StripItem
{
    public Image? skinIcon;
    public Toggle? skinToggle;

    private DataUnitVennic? _dataVennic;

    public override UIItemType ItemType => UIItemType.ItemLevelSkin;

    protected override Toggle? Toggle => skinToggle;

    public override void Initialize(params object?[] parameters)
    {
        _dataVennic = parameters.Get<DataUnitVennic>();
        Follow(_dataVennic, UpdateData);
        Follow(_dataVennic?.DataPurchase, UpdateData);
        skinToggle?.Group = parameters.Get<ToggleGroup>();
        UpdateData();
    }

    public override void UpdateData()
    {
        if (_dataVennic == null) return;
        var isAvailable = _dataVennic.Available(Payer);
        usedSkinCheckIcon?.SetActive(_dataVennic.Current);
        lockedBG?.SetActive(!isAvailable);
        shoreImage?.Color = isAvailable ? unlockShoreColor : lockShoreColor;
        skinIcon.Show(_dataVennic.Reference?.Icon);
        darkIcon.Show(_dataVennic.Reference?.Icon);
    }

    protected override bool Announce()
    {
        // False makes OnItemClick stop before it vibrates or redraws, so a cell without a hero
        // ignores clicks.
        if (_dataVennic == null) return false;
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemClick, _dataVennic);
        return true;
    }
}
