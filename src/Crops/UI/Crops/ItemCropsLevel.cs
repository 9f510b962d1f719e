/*
 * Shows one level's icon, name and ready-made count text, all handed over through Initialize by
 * the window that lists the levels.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>How many crops have reached a level.</summary>
public class ItemCropsLevel : UIBase, IUIItem, IUIItemRect
{
    public Text? value;
    public Text? text;
    public Image? icon;

    public UIItemType ItemType => UIItemType.ItemCropsLevel;

    public void Initialize(params object?[] parameters)
    {
        var level = parameters.Int();
        value!.Value = parameters.Str() ?? "";
        text!.Value = $"crops_level_{level}".Translate();
        // The level is the index here, so the list needs an icon for it.
        icon.Show(DataSlotLorrish.RefPlants.plantLevelsIcons[level]);
    }

    public void DestroySelf() => Object.Destroy();
}
