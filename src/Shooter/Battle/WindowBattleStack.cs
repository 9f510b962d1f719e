using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's weapons in a battle, with what is left in each. The one in his hand is marked.</summary>
public class WindowBattleStack : Window
{
    public Transform? parent;

    /// <summary>How to change the weapon: seen while there are two.</summary>
    public SceneObject? hint;

    private List<ItemStackElement>? _items;
    private ItemStackElement? _currentItem;

    private static WEAPONS.WeaponSwitcher? Hands => GameManager?.CurrentTransform?.Object.GetComponent<WEAPONS.WeaponSwitcher>();

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.StackWeaponTaken when ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager) is { InBattle: true } && parameters.Get<List<StackItem>>() is { } stack:
                if (Hands?.CurrentWeapon is { } held) ShowHeld(held);
                else RefreshItems(stack);
                break;
            // He may have found others on the way, and let go of his own.
            case Message.WeaponChase when parameters.Get<IWeaponBehaviour>() is { } weapon:
                ShowHeld(weapon);
                break;
            case Message.UpdateAmmo when parameters.Get<Settings>() is { } settings:
                _currentItem?.SetCharge(Charge(settings));
                break;
        }
    }

    /// <summary>Nobody opens this window: it is there, and says nothing about it.</summary>
    public override void AfterShow(object?[] parameters)
    {
        if (_items != null) return;
        if (Hands?.CurrentWeapon is { } weapon) ShowHeld(weapon);
        else RefreshItems(ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.NormaliseStack() ?? []);
    }

    public void RefreshItems(List<StackItem> stackItems)
    {
        ClearItems();
        var entities = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);
        foreach (var item in StackController.NormaliseStack(stackItems))
            if (UIItemType.ItemStackElement.Create<ItemStackElement>(parent ?? Transform, entities?.GetWeaponByID(item.WeaponID), $"{_items!.Count + 1}", item.WeaponCharge) is { } element) _items.Add(element);
        hint?.SetActive(_items!.Count > 1);
        Mark(0);
        Log.Info($"[WindowBattleStack] refresh elements {_items!.Count}", this);
    }

    public void ClearItems()
    {
        foreach (var item in _items ?? []) item.DestroySelf();
        _items = [];
        _currentItem = null;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Show(true);
    }

    /// <summary>The share of all shots that is left; what needs none is always ready.</summary>
    private static float Charge(Settings settings)
    {
        var (magazine, reserve) = (settings[SettingName.Cage], settings[SettingName.Ammunition]);
        return magazine.max + reserve.max > 0 ? (magazine.current + reserve.current) / (magazine.max + reserve.max) : 1;
    }

    private void ShowHeld(IWeaponBehaviour inHand)
    {
        var held = Hands?.Weapons.Select(static weapon => weapon.GetComponent<IWeaponBehaviour>()).OfType<IWeaponBehaviour>().Where(static weapon => weapon.WeaponData != null).ToList() ?? [];
        RefreshItems(held.ConvertAll(static weapon => new StackItem(weapon.WeaponData!.Id) { WeaponCharge = Charge(weapon.SettingsContainer.GetSettings()) }));
        Mark(held.IndexOf(inHand));
        inHand.AddSubscriberToWeapon(this);
    }

    private void Mark(int index)
    {
        _currentItem?.On(false);
        _currentItem = index >= 0 && index < _items!.Count ? _items[index] : null;
        _currentItem?.On(true);
    }
}
