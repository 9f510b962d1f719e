/*
 * Turns models from Container into armed fighters. Create makes a new one, while PrepareOwn equips
 * the unit that the base class takes from its stand; both go through PrepareUnitModelToControl,
 * which adds body, settings, controller and hit points and ends with GiveWeapon. After that a unit
 * is handed to an AI or to the local player, by SetControlType or by the base class.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Who decides what a unit does.</summary>
public enum UnitControlType
{
    None = 0,
    Local = 1,
    Remote = 2,
    AI = 3,
}

/// <summary>Makes fighters on foot: the player's, and bots of the same models.</summary>
public class UnitsLoader : UnitsLoaderBase
{
    public AnimatorController? battleController;

    /// <summary>For whoever has chosen no weapon.</summary>
    public string defaultWeapon = "Weapon_Pistol_Name";

    private List<UnitSkin> _skinsContainer = [];

    private static EntitiesContainer? Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        // A unit already taken into battle isn't replaced, and choosing the one on show doesn't
        // build it again.
        if (message == Message.VennicChase && parameters.Get<int?>() is { } index && index != currentIndex && IsOnStand) ShowOnStand(index);
    }

    public override void Load()
    {
        base.Load();
        if (Container.Count == 0) return;
        _skinsContainer = [.. ExtensionsBase.Instance<IAssetBundlesLoader>(StaticType.AssetBundlesLoader)?.GetAll<UnitSkin>(AssetBundleType.SkinsUnits) ?? []];
    }

    /// <summary>A number beyond the list counts on from its beginning.</summary>
    public override SceneObject? Create(int unitId, bool isMine, bool ai, string weapon = "")
    {
        if (Container.Count == 0) Load();
        // With 3 models, unitId 7 gives model 1. If nothing could be loaded the number passes
        // unchanged, and InstantiateUnit logs the error and returns null.
        if (InstantiateUnit(Container.Count > 0 ? unitId % Container.Count : unitId, null, isMine) is not { } model) return null;
        // A bot is prepared as not the player's even if isMine is set. A unit that is neither mine
        // nor a bot gets no SetControlType.
        PrepareUnitModelToControl(model, isMine && !ai, inMatch: true, weapon);
        if (isMine || ai) SetControlType(model, ai ? UnitControlType.AI : UnitControlType.Local);
        return model;
    }

    public void SetControlType(SceneObject model, UnitControlType type)
    {
        if (type == UnitControlType.AI) SetAI(model, new AI(model));
        else if (type == UnitControlType.Local) SetMine(model);
    }

    /// <summary>The chosen weapon is in the hand, the others are a turn of the wheel away.</summary>
    protected override void PrepareOwn(SceneObject model)
    {
        // An empty loadout leads to an empty name, for which PrepareUnitModelToControl takes
        // defaultWeapon.
        var weapons = Entities?.Loadout.ConvertAll(static weapon => weapon.PrefabBattle) ?? [];
        PrepareUnitModelToControl(model, isMine: true, inMatch: true, weapons.FirstOrDefault() ?? "");
        foreach (var weapon in weapons.Skip(1)) GiveWeapon(model, model.GetComponent<SimpleController>()!, weapon);
        model.GetComponent<WEAPONS.WeaponSwitcher>()?.SetCurrent(0);
    }

    protected override void PrepareModelToSpawn(SceneObject model) => PrepareUnitModelToControl(model, isMine: false, inMatch: false);

    protected override SceneObject? InstantiateUnit(int index, SceneObject? parent, bool isMine)
    {
        var model = base.InstantiateUnit(index, parent, isMine);
        model?.GetOrAdd<CustomizationParts>().SetValues(_skinsContainer, isMine);
        return model;
    }

    private void PrepareUnitModelToControl(SceneObject model, bool isMine, bool inMatch, string weapon = "")
    {
        if (model.GetComponentInChildren<Animator>() is { } animator && battleController != null) animator.Controller = battleController;
        model.GetOrAdd<AnimatorHandler>();
        model.GetOrAdd<AnimatorSystemBase>().LogicType = AnimatorLogicType.SquadSoldiers;

        var body = model.GetOrAdd<Body>();
        (body.Freeze, body.Mass, body.Friction) = (Freeze.Rotation, 75, 0);
        // The centre is at half the height, so the capsule's foot is at the model's own origin.
        var capsule = model.GetOrAdd<CapsuleCollider>();
        (capsule.Center, capsule.Height, capsule.Radius) = (new Vector3(0, 0.95f, 0), 1.9f, 0.35f);
        if (model.Transform.FindRecursively("Head") is { } head)
        {
            var sphere = head.Object.GetOrAdd<SphereCollider>();
            (sphere.Radius, sphere.IsTrigger) = (0.25f, true);
        }

        var settings = model.GetOrAdd<SettingsContainer>();
        // These are defaults: if Entities knows a unit by the model's name, its rows are written
        // over them. Each value is cloned, so that a fighter's changes don't reach the shared
        // entry.
        settings.SetSetting(SettingName.Speed, new Clamper(1, 4.2f, 6));
        settings.SetSetting(SettingName.HP, new Clamper(0, 100, 100));
        if (Entities?.Units.Find(unit => unit.PrefabBattle == model.Name) is { } known)
            foreach (var row in known.Settings.List) settings.SetSetting(row.settingName, row.value.Clone());

        // Comes before the team is read below: SimpleNetPlayer takes TeamID from the tie to the
        // match, and gives 0 while there is none.
        if (inMatch) ExtensionsBase.Instance<IConnector>(StaticType.Connector)?.Join(model, isMine);
        model.GetOrAdd<SimpleNetPlayer>();
        var controller = model.GetOrAdd<SimpleController>();
        controller.IsMine = isMine;
        controller.Team = model.GetComponent<INetPlayer>()!.TeamID;
        GameManager?.AddController(controller);
        // Runs after the HP setting is written, so that the system starts with the unit's final
        // value.
        model.GetOrAdd<HitPointsSystem>().Init();
        model.GetOrAdd<PlayerData>();
        model.GetOrAdd<ColliderInfo>();
        model.GetOrAdd<Inventory>().Init();
        // The weapon comes last, as it is handed to the controller and goes below the switcher's
        // WeaponPoint.
        GiveWeapon(model, controller, weapon.Length > 0 ? weapon : defaultWeapon);
    }

    private void GiveWeapon(SceneObject model, SimpleController controller, string name)
    {
        var point = model.GetOrAdd<WEAPONS.WeaponSwitcher>().WeaponPoint;
        // Without a point to hold it or a loader the unit stays unarmed, with no error logged
        // here.
        if (point == null || ExtensionsBase.Instance<IWeaponsLoader>(StaticType.WeaponsLoader) is not { } weapons) return;
        // An unknown name falls back to defaultWeapon; if that is unknown too, nothing is given.
        if ((weapons.GetWeaponByName(name) ?? weapons.GetWeaponByName(defaultWeapon)) is not { } template) return;
        var weapon = InstantiateModel(template, point)!;
        weapons.PrepareModelToSpawn(weapon);
        // The item type has to be set before Interact hands the weapon to the controller.
        if (Entities?.WeaponsEntities.OfType<WeaponEntity>().FirstOrDefault(known => known.PrefabBattle == template.Name)?.Slot == WeaponSlot.Secondary)
            weapon.GetComponent<InventoryItem>()?.itemType = ItemShopType.ItemSecondary;
        weapon.GetComponent<IPickUpItem>()?.Interact(controller);
    }
}
