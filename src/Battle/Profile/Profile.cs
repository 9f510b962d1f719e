using Varnok.Engine;

namespace Varnok;

/// <summary>
/// What the player of a shooter has: name, money, experience, and what he wears and carries in each slot. Each value is a
/// preference of its own and is written at once.
/// </summary>
public class Profile : StaticBehaviour, IProfile
{
    private const int StartAmount = 1_000_000;
    private const string CreditsId = "resources.credits";
    private const int Nothing = -1;

    /// <summary>All that belongs to this profile. A new version of the game begins it anew, whole.</summary>
    private static readonly SaveKey[] Keys =
    [
        SaveKey.Login, SaveKey.Unit, SaveKey.Credits, SaveKey.Experience, SaveKey.Slots, SaveKey.Weapon, SaveKey.ItemShop, SaveKey.Slot,
    ];

    public bool debug;

    /// <summary>In a battle the first weapon in line is the main one.</summary>
    public bool stack = true;

    private readonly Dictionary<WeaponSlot, int> _weapons = [];
    private int? _unitId;
    private int? _slots;

    public override StaticType StaticType => StaticType.Profile;

    /// <summary>Whoever sets more does so at each start: it isn't kept.</summary>
    public int Slots
    {
        get => _slots ??= SaveKey.Slots.Get(1);
        set => _slots = value;
    }

    public int UnitID
    {
        get => _unitId ??= SaveKey.Unit.Get(0);
        set => _unitId = value;
    }

    public int Expa
    {
        get => SaveKey.Experience.Get(StartAmount);
        set => SaveKey.Experience.Set(Math.Max(0, value));
    }

    public int Credits
    {
        get => Math.Max(0, SaveKey.Credits.Get(StartAmount));
        set
        {
            SaveKey.Credits.Set(Math.Max(0, value));
            ShowCredits();
        }
    }

    public string Login
    {
        get => SaveKey.Login.Get("Player");
        set => SaveKey.Login.Set(value);
    }

    private static StackItem? FirstInLine => ExtensionsBase.Instance<IStackController>(StaticType.StackController)?.StackBase.FirstOrDefault();

    private static EntitiesContainer? Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);

    public void AddExpa(int delta) => Expa = Sum(Expa, delta);

    public void AddCredits(int delta) => Credits = Sum(Credits, delta);

    /// <summary>What was chosen for the slot, else what is selected in the shop.</summary>
    public int GetWeaponIdInSlot(WeaponSlot slot)
    {
        if (_weapons.TryGetValue(slot, out var known)) return known;
        if (Entities is not { } entities) return KeyOf(slot, 0).Load(0);
        var weapon = KeyOf(slot, entities.GetDefaultWeaponInSlot(slot)).Load(0);
        SetWeaponToSlot(slot, weapon);
        return weapon;
    }

    public void SetWeaponToSlot(WeaponSlot slot, int id)
    {
        _weapons[slot] = id;
        KeyOf(slot, id).Save();
        if (debug) Log.Info($"SetWeaponToSlot '{slot}' as {id}", this);
    }

    /// <summary>Whether a slot that was asked for in this run holds the item.</summary>
    public bool ItemUsed(int itemID) => _weapons.ContainsValue(itemID);

    public int GetItemIdInSlot(CustomizeType type) => GetWeaponIdInSlot(type.ToSlot());

    public void SetItemIdToSlot(CustomizeType type, int id) => SetWeaponToSlot(type.ToSlot(), id);

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Cheat when parameters.Get<Cheat>() is var cheat and (Cheat.Credits or Cheat.Expa):
                var amount = (int)Math.Clamp(parameters.Get<float>(), 0, int.MaxValue);
                if (cheat == Cheat.Credits) Credits = amount;
                else Expa = amount;
                Event(Message.UpdateProfileInfo);
                break;
            case Message.VennicChase when parameters.Get<int?>() is { } unit:
                UnitID = unit;
                break;
            // A weapon taken in battle is announced by the same message, and is no choice of the player's.
            case Message.WeaponChase when parameters.Get<IWeaponBehaviour>() == null && parameters.Get<int?>() is { } weapon:
                SetWeaponToSlot(parameters.Get<WeaponSlot>(), weapon);
                break;
            case Message.SignIn:
                UnitID = SaveKey.Unit.Get(0);
                Event(Message.VennicChase, UnitID);
                break;
            case Message.ToBattle when stack:
                SetWeaponToSlot(WeaponSlot.Primary, FirstInLine?.WeaponID ?? Nothing);
                break;
            case Message.StackWeaponTaken:
                Log.Info($"{Object.Name}: reaction on {message}; parameters: {parameters.ToStringDebug()}", this);
                SetWeaponToSlot(parameters.Get<WeaponSlot>(), parameters.Int());
                Event(Message.ProfileWeaponChase, parameters.Get<WeaponSlot>(), parameters.Int());
                break;
            case Message.ProfileLoaded:
                ShowCredits();
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.Console);
        Listen(StaticType.UI);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        CheckVersion();
        ShowCredits();
    }

    private static int Sum(int value, int delta) => (int)Math.Clamp((long)value + delta, 0, int.MaxValue);

    private static SaveInt KeyOf(WeaponSlot slot, int id)
    {
        var key = new SaveInt(SaveKey.Weapon, (int)slot);
        key.SetDepth(new SaveInt(SaveKey.Weapon, id));
        return key;
    }

    /// <summary>The panels of all games read the money from a record.</summary>
    private void ShowCredits()
    {
        var resources = GetDatas<DataResources>(ReferenceType.Resources);
        if (resources?.Contains(CreditsId) == true) resources.GetItem<DataResource>(CreditsId)?.Set(Credits);
    }

    private void CheckVersion()
    {
        if (DevelopmentInfo is not { } info) return;
        var old = SaveKey.Version.Get("");
        if (old == info.Version) return;
        if (old.Length > 0)
        {
            Log.Info($"New version '{info.Version}' is not equal old '{old}'!", this);
            foreach (var key in Keys) Saves.Delete(key);
            _weapons.Clear();
            _unitId = null;
        }

        SaveKey.Version.Set(info.Version);
    }
}
