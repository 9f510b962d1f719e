using Varnok.Engine;

namespace Varnok;

/// <summary>A step of the way through the epochs: the lowest creature that the player has there, and the epoch itself.</summary>
public class ItemEpochGrade : UIBase, IUIItem
{
    public Transform? itemLevelLinkPlace;
    public Image? icon;
    public Image? verticalStick;
    public Image? horizontalStick;
    public RectTransform? glowPlace;
    public Color enableStickColor = Color.White;
    public Color disableStickColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>Shown for an epoch that the player has not reached.</summary>
    public Sprite? unavailableSprite;

    private ItemLevelLink? _levelLink;

    public UIItemType ItemType => UIItemType.ItemEpochGrade;

    /// <summary>Takes the epoch, whether it is the one that is celebrated, and whether it is the last.</summary>
    public void Initialize(params object?[] parameters) => UpdateItem(parameters.Get<DataEpochPentrix>(), parameters.Get<bool>(), parameters.Get<bool>(1));

    public void UpdateItem(DataEpochPentrix? epoch, bool glowed, bool isLast)
    {
        if (epoch == null) return;
        var unit = GetDatas<DataUnitsPentrix>(ReferenceType.Units)?.All.Where(unit => unit.OwnNumber > 0 && unit.Reference?.epoch == epoch.Epoch).MinBy(static unit => unit.Level);
        if (unit != null) icon.Show(unit.Reference?.Icon);
        else icon?.Sprite = unavailableSprite;
        glowPlace?.Object.SetActive(glowed);
        horizontalStick?.Object.SetActive(!isLast);
        var color = unit != null ? enableStickColor : disableStickColor;
        horizontalStick?.Color = color;
        verticalStick?.Color = color;
        if (itemLevelLinkPlace == null) return;
        if (_levelLink == null) _levelLink = UIItemType.ItemLevelLink.Create<ItemLevelLink>(itemLevelLinkPlace, unit == null ? null : epoch, true);
        else _levelLink.UpdateItem(unit == null ? null : epoch, true);
    }

    public void DestroySelf() => Object.Destroy();
}
