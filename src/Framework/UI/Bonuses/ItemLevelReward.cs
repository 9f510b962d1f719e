namespace Varnok.UI;

/// <summary>A reward in <see cref="WindowLevelReward"/>; its look comes from its template. No game uses it.</summary>
public class ItemLevelReward : UIBase, IUIItem
{
    public virtual UIItemType ItemType => UIItemType.ItemLevelReward;

    public virtual void Initialize(params object?[] parameters) { }

    public virtual void DestroySelf() => Object.Destroy();
}
