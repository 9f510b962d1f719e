namespace Varnok.UI;

/// <summary>Stands for somebody who has joined and waits for the battle.</summary>
public class ItemWaiting : UIBase, IUIItem
{
    public UIItemType ItemType => UIItemType.ItemWaiting;

    public void Initialize(params object?[] parameters) { }

    public void DestroySelf() => Object.Destroy();
}
