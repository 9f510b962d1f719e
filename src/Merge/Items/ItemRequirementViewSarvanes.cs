using Varnok.Engine;

namespace Varnok;

/// <summary>The ship that the player needs first: its silhouette and level.</summary>
public class ItemRequirementViewSarvanes : UIBase, IUIItem
{
    public Text? levelText;
    public Image? unitIcon;

    public int ID { get; set; }

    public UIItemType ItemType => UIItemType.ItemRequirement;

    public RequirementUnitLevel? Requirement { get; private set; }

    public void Initialize(params object?[] parameters) => UpdateItem(parameters.Get<RequirementUnitLevel>());

    public void UpdateItem(RequirementUnitLevel? requirement)
    {
        Requirement = requirement;
        if (requirement == null) return;
        if (requirement.ReferenceUnit is { } unit)
        {
            Object.Name = $"{ItemType}[{unit.Id}]";
            unitIcon.Show(unit.IconHidden);
        }

        levelText?.Value = requirement.unitLevel.ToString(DeviceText.Culture);
    }

    public void DestroySelf() => Object.Destroy();
}
