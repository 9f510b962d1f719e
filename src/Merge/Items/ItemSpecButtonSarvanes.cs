namespace Varnok;

/// <summary>Holds the place of a kind of item that has no look yet. No game uses it.</summary>
public class ItemSpecButtonSarvanes : UIBase, IUIItem
{
    public UIItemType ItemType => UIItemType.ItemSpecButton;

    public void Initialize(params object?[] parameters) => throw new NotSupportedException($"{ItemType} shows nothing yet");

    public void DestroySelf() => Object.Destroy();
}
