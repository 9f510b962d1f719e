using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>A step of the way through an epoch: a creature, or the shadow of one that the player never had.</summary>
public class ItemUnitGradeIcon : UIBase, IUIItem
{
    private static readonly Color Shadow = new(0.1f, 0.14f, 0.22f, 0.5f);

    public Image? icon;
    public Image? verticalStick;
    public Image? horizontalStick;
    public RectTransform? glowPlace;
    public Color enableStickColor = Color.White;
    public Color disableStickColor = new(0.5f, 0.5f, 0.5f);

    public UIItemType ItemType => UIItemType.ItemUnitGradeIcon;

    /// <summary>Takes the creature, whether it is the one that is celebrated, and whether it is the last.</summary>
    public void Initialize(params object?[] parameters) => UpdateItem(parameters.Get<DataUnitPentrix>(), parameters.Get<bool>(), parameters.Get<bool>(1));

    public void UpdateItem(DataUnitPentrix? unit, bool isGlowed, bool isLast)
    {
        if (unit == null)
        {
            Log.Info($"{Object.Name} has no creature to show", this);
            return;
        }

        var isOwned = unit.OwnNumber > 0;
        icon.Show(unit.Reference?.Icon);
        icon?.Color = isOwned ? Color.White : Shadow;
        glowPlace?.Object.SetActive(isGlowed);
        horizontalStick?.Object.SetActive(!isLast);
        horizontalStick?.Color = isOwned ? enableStickColor : disableStickColor;
        verticalStick?.Color = isOwned ? enableStickColor : disableStickColor;
    }

    public void DestroySelf() => Object.Destroy();
}
