using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Leads through the parts of one kind.</summary>
public class ItemCustomizationSlot : UIBase, IUIItem
{
    public Text? currentItem;
    public Button? nextButton;
    public Button? previousButton;

    private ICustomizationSlot? slot;

    public UIItemType ItemType => UIItemType.ItemCustomizationSlot;

    public void Initialize(params object?[] parameters)
    {
        slot = parameters.Get<ICustomizationSlot>();
        UpdateInfo();
        nextButton.OnPress(() => Go(1));
        previousButton.OnPress(() => Go(-1));
    }

    public void UpdateInfo()
    {
        if (slot?.CurrentItem is not { } item) return;
        currentItem?.Value = $"{$"slot_{slot.Parameter.ToString().ToLowerInvariant()}".Translate()}  {slot.Items.IndexOf(item) + 1}/{slot.Items.Count}";
    }

    public void DestroySelf() => Object.Destroy();

    private void Go(int direction)
    {
        slot?.Next(direction);
        UpdateInfo();
    }
}
