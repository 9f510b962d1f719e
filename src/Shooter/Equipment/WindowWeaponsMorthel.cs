using Varnok.Engine;

namespace Varnok.MORTHEL;

/// <summary>The player chooses the weapon that he takes into battle.</summary>
public class WindowWeaponsMorthel : Window
{
    public Transform? root;
    public ToggleGroup? toggleGroup;

    private readonly List<IUIItem> _items = [];

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        if (root == null || GetDatas<DataWeapons>(ReferenceType.Weapons) is not { } weapons) return;
        foreach (var weapon in weapons.Items)
            if (UIItemType.ItemWeaponShop.Create(root, weapon, toggleGroup) is { } item) _items.Add(item);
    }
}
