using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Leads through the parts of one kind.</summary>
public class ItemCustomizationSlot : UIBase, IUIItem
{
    public Text? currentItem;
    public Button? nextButton;
    public Button? previousButton;

    private ICustomizationSlot? _slot;

    public UIItemType ItemType => UIItemType.ItemCustomizationSlot;

    public void Initialize(params object?[] parameters)
    {
        _slot = parameters.Get<ICustomizationSlot>();
        UpdateInfo();
        nextButton.OnPress(() => Go(1));
        previousButton.OnPress(() => Go(-1));
    }

    public void UpdateInfo()
    {
        if (_slot?.CurrentItem is not { } item) return;
        currentItem?.Value = $"{$"slot_{_slot.Parameter.ToString().ToLowerInvariant()}".Translate()}  {_slot.Items.IndexOf(item) + 1}/{_slot.Items.Count}";
    }

    public void DestroySelf() => Object.Destroy();

    private void Go(int direction)
    {
        _slot?.Next(direction);
        UpdateInfo();
    }
}
