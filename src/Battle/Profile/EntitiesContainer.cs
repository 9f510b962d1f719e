/*
 * Loads the units, shop entries and weapons on first use, keeps the lists, and answers look-ups on
 * them. Reaction turns the numbers in messages into entities and sends these to its subscribers,
 * the UI hub among them. What is chosen or carried isn't stored here: it is worked out on each
 * read from the saved unit, the weapon records, the weapon stack, the profile and the states of
 * the shop entries.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Knows what the player of a shooter can own: characters, weapons and what the shop sells.</summary>
public class EntitiesContainer : StaticBehaviour
{
    public string unitssEntitiesPath = "Entities/Units";
    public string shopEntitiesPath = "Entities/Shop";
    public string weaponsEntitiesPath = "Entities/Weapons";

    private List<Unit>? _units;
    private List<ShopEntity>? _shopEntities;
    private List<IWeaponEntity>? _weaponsEntities;

    public override StaticType StaticType => StaticType.Entities;

    public override string Description
    {
        get => $"[EntitiesContainer] {Object.Name}";
        set => Object.Name = value;
    }

    public List<Unit> Units => _units ??= World.Resources.LoadAll<Unit>(unitssEntitiesPath);

    public List<ShopEntity> ShopEntities
    {
        get
        {
            // The field is set before the loop because ForSale reads this property again;
            // otherwise the getter would call itself without end. Statuses are refreshed only on
            // this first load, and only for entries that are available.
            if (_shopEntities != null) return _shopEntities;
            _shopEntities = World.Resources.LoadAll<ShopEntity>(shopEntitiesPath);
            foreach (var entity in ForSale) entity.SetEntityStatus();
            return _shopEntities;
        }
    }

    public List<IWeaponEntity> WeaponsEntities => _weaponsEntities ??= World.Resources.LoadAll<IWeaponEntity>(weaponsEntitiesPath);

    /// <summary>The unit that the player has chosen.</summary>
    public Unit? CurrentUnit => Units.Count == 0 ? null : Units[Math.Clamp(SaveKey.Unit.Get(0), 0, Units.Count - 1)];

    /// <summary>What the player takes into a battle: the weapon that is switched on, else the first in line.</summary>
    public WeaponEntity? ChosenWeapon
    {
        get
        {
            // A current weapon record decides alone: if no weapon has its battle prefab the result
            // is null, and the stack isn't asked.
            if (GetDatas<DataWeapons>(ReferenceType.Weapons)?.Current is { } inUse)
                return WeaponsEntities.OfType<WeaponEntity>().FirstOrDefault(weapon => weapon.PrefabBattle == inUse.prefab);
            // A missing or empty stack fails the list pattern and gives null.
            return ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.NormaliseStack() is [var first, ..] ? GetWeaponByID(first.WeaponID) as WeaponEntity : null;
        }
    }

    /// <summary>All that he carries, the weapon in his hand first: then the rest of the line, and the second weapon.</summary>
    public List<WeaponEntity> Loadout
    {
        get
        {
            List<WeaponEntity?> weapons = [ChosenWeapon];
            if (ExtensionsBase.Instance<IStackController>(StaticType.StackController) is { } stack)
            {
                weapons.AddRange(stack.NormaliseStack().Select(item => GetWeaponByID(item.WeaponID) as WeaponEntity));
                var second = ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetWeaponIdInSlot(WeaponSlot.Secondary);
                // Searched directly and not through GetWeaponByID, because an empty slot may hold
                // -1, which would be logged as an error there.
                weapons.Add(WeaponsEntities.Find(weapon => weapon.Id == second) as WeaponEntity);
            }

            // OfType drops the weapons that weren't found. Distinct keeps the first of equal
            // entries, so the chosen weapon stays in front though the stack names it again.
            return [.. weapons.OfType<WeaponEntity>().Distinct()];
        }
    }

    private IEnumerable<ShopEntity> ForSale => ShopEntities.Where(static entity => entity.IsAvailable);

    /// <summary>
    /// An unknown id, -1 included, is logged as an error by Known and gives null.
    /// </summary>
    public IWeaponEntity? GetWeaponByID(int id) => Known(WeaponsEntities.Find(weapon => weapon.Id == id), "weapon", id);

    public ShopEntity? GetShopEntityByID(int id) => Known(ShopEntities.Find(entity => entity.ID == id), "entity", id);

    /// <summary>What is in use of a kind; nothing where the player must choose first.</summary>
    public ShopEntity? GetSelectedWeapon(ItemShopType type)
    {
        if (ShopEntities.Find(entity => entity.ItemShopType == type && entity.State == ItemShopState.Selected) is { } selected) return selected;
        // With nothing selected, the entry with id -1 stands in, whatever its own type. Setting
        // its state also saves it, so this getter can write a preference; without such an entry
        // the result is null.
        var bare = ShopEntities.Find(static entity => entity.ID == -1);
        bare?.State = ItemShopState.Selected;
        return bare;
    }

    /// <summary>The weapon of a slot that is selected in the shop; -1 for none, as where nothing is sold.</summary>
    public int GetDefaultWeaponInSlot(WeaponSlot slot)
    {
        // Weapon and shop entry are matched by equal ids, and the first match in the order of the
        // weapon list wins.
        foreach (var weapon in WeaponsEntities.Where(weapon => weapon.Slot == slot))
            if (ShopEntities.Exists(entity => entity.ID == weapon.Id && entity.State == ItemShopState.Selected)) return weapon.Id;
        return -1;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SignIn:
                Log.Info($"{Object.Name} EntitiesInited: {Units.Count}", this);
                // ForSale loads the shop on its first use and so refreshes the statuses before the
                // list goes out. ToList gives receivers a list of their own, but with the same
                // entities.
                Event(Message.EntitiesInited, Units, ForSale.ToList());
                break;
            case Message.VennicChase when parameters.Get<int?>() is { } unit && unit >= 0 && unit < Units.Count:
                Event(Message.EntityUpdated, Units[unit]);
                break;
            // What carries a weapon itself needs no look-up.
            case Message.WeaponChase when parameters.Get<IWeaponEntity>() == null && parameters.Get<IWeaponBehaviour>() == null && parameters.Get<int?>() is { } weapon:
                SendWeaponChase(weapon, parameters.Get<int>(1));
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    private void SendWeaponChase(int id, int slot)
    {
        if (WeaponsEntities.Find(weapon => weapon.Id == id) is not { } entity)
        {
            ColoredDebug.Log($"{Object.Name} weapon with id {id} not found!", this, RichColor.Darkblue);
            return;
        }

        // The entity goes along, so if this message comes back here, the check in Reaction skips
        // it instead of sending it again.
        Event(Message.WeaponChase, entity, entity.Id, entity.WeaponClass, entity.Slot, slot);
    }

    private T? Known<T>(T? found, string kind, int id) where T : class
    {
        if (found == null) Log.Error($"[EntitiesContainer] Try get non valid or not instance {kind}!{id}", this);
        return found;
    }
}
