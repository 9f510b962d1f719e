namespace Varnok.UI;

/// <summary>A day of the maze game's calendar, which has nothing to show yet. No game uses it.</summary>
public class ItemDailyDirkon : UIBase, IUIItem
{
    public UIItemType ItemType => UIItemType.ItemDailyBonus;

    public void Initialize(params object?[] parameters) { }

    public void DestroySelf() => Object.Destroy();
}
