using Varnok.Engine;

namespace Varnok;

/// <summary>A weapon in line.</summary>
public class StackItem(int weaponId)
{
    public int WeaponID { get; set; } = weaponId;
    public float WeaponCharge { get; set; } = 1;

    public static StackItem Empty() => new(-1);
}

public interface IStackController
{
    List<StackItem> StackBase { get; }

    /// <summary>Puts a weapon at the front of the battle's line.</summary>
    void AddToBattleStack(int weaponId);

    /// <summary>The first slot with this weapon, or -1; for -1 the first empty one.</summary>
    int GetSlotID(int weaponId);

    int GetWeaponID(int slotId);

    /// <summary>The weapons up to the first empty slot.</summary>
    List<StackItem> NormaliseStack();
}

/// <summary>
/// The player's line of main weapons. Its slots are kept on this device; a battle takes the weapons in their order, the next
/// one when one is dropped.
/// </summary>
public class StackController : StaticBehaviour, IStackController
{
    private const int Nothing = -1;

    /// <summary>A phase of the match may line the weapons up anew.</summary>
    public bool refreshOnHiding;

    /// <summary>What the first slots hold before the player has chosen.</summary>
    public int[] startItems = [];

    private List<StackItem>? _stackBase;

    public override StaticType StaticType => StaticType.StackController;

    public List<StackItem> StackBase => _stackBase ??= LoadSlots();

    /// <summary>The weapons of the running battle; the first one is in use.</summary>
    public List<StackItem> StackBattle { get; } = [];

    public static List<StackItem> NormaliseStack(List<StackItem> stack) => [.. stack.TakeWhile(static item => item.WeaponID != Nothing)];

    public List<StackItem> NormaliseStack() => NormaliseStack(StackBase);

    public bool Contains(int weaponId) => GetSlotID(weaponId) >= 0;

    public int GetSlotID(int weaponId) => StackBase.FindIndex(item => item.WeaponID == weaponId);

    public int GetWeaponID(int slotId)
    {
        if (IsSlot(slotId)) return StackBase[slotId].WeaponID;
        Log.Info($"[Stack Controller] Slot Id is {slotId} not valid to Stack count {StackBase.Count}", this);
        return Nothing;
    }

    public List<int> GetWeaponIDList() => StackBase.ConvertAll(static item => item.WeaponID);

    public void AddToBattleStack(int weaponId)
    {
        StackBattle.Insert(0, new StackItem(weaponId));
        Announce(weaponId);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            // A weapon taken in battle is announced by the same message, and is no choice of the player's.
            case Message.WeaponChase when parameters.Get<IWeaponBehaviour>() == null && parameters.Get<int?>() is { } weapon && parameters.Get<WeaponSlot>() == WeaponSlot.Primary:
                AddToStack(weapon, parameters.Get<int>(1));
                break;
            case Message.LevelLoaded:
                Refresh();
                break;
            case Message.GamePhase when refreshOnHiding && parameters.Get<GamePhase>() == GamePhase.WaitingForStart:
                Refresh();
                break;
            case Message.AddToStackNew when parameters.Get<bool>() && parameters.Get<ItemShopType>() == ItemShopType.ItemPrimary:
                Log.Info($"[StackController] add to stack from shop {parameters.Int()}", this);
                AddNewWeapon(parameters.Int());
                break;
            case Message.SetWeapon:
                Report(message, parameters);
                if (parameters.Int() is var index && index >= 0 && index < StackBattle.Count) Announce(StackBattle[index].WeaponID);
                break;
            case Message.SetStackElements when !parameters.Get<bool>():
                Event(Message.SetStackElements, true, GetWeaponIDList());
                break;
            case Message.WeaponDropped:
                Report(message, parameters);
                if (StackBattle.Count > 0) StackBattle.RemoveAt(0);
                AnnounceFirst();
                break;
            case Message.DeselectSlot when IsSlot(parameters.Int()):
                SetSlot(parameters.Int(), Nothing);
                Log.Info($"[Stack Controller] Deselected slot number {parameters.Int()} to weapon ID -1", this);
                break;
            case Message.EntitySell when GetSlotID(parameters.Int()) is var slot && slot >= 0:
                Put(Nothing, slot);
                Log.Info($"[Stack Controller] Sell item and set ID -1 to slot {slot}", this);
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        Listen(StaticType.SceneManager);
        if (ExtensionsBase.Instance(StaticType.UI) is ISubscriber hub) AddSubscriber(hub);
    }

    /// <summary>Each slot is a preference of its own.</summary>
    private static SaveInt KeyOf(int slot, int weaponId)
    {
        var key = new SaveInt(SaveKey.Slot, slot);
        key.SetDepth(new SaveInt(SaveKey.Weapon, weaponId));
        return key;
    }

    private List<StackItem> LoadSlots()
    {
        var count = ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.Slots ?? startItems.Length;
        var slots = new List<StackItem>(count);
        for (var slot = 0; slot < count; slot++)
        {
            slots.Add(new StackItem(KeyOf(slot, slot < startItems.Length ? startItems[slot] : Nothing).Load(Nothing)));
            Log.Info($"[Stack Controller] Loaded slot number {slot} with weapon ID {slots[slot].WeaponID}", this);
        }

        return slots;
    }

    private bool IsSlot(int slot) => slot >= 0 && slot < StackBase.Count;

    /// <summary>Puts a weapon into a slot and takes it out of every other one.</summary>
    private void AddToStack(int weaponId, int slotId)
    {
        if (!IsSlot(slotId)) return;
        for (var slot = 0; slot < StackBase.Count; slot++)
            if (slot != slotId && StackBase[slot].WeaponID == weaponId) SetSlot(slot, Nothing);
        Put(weaponId, slotId);
    }

    /// <summary>A new record: the running battle goes on with the one before.</summary>
    private void Put(int weaponId, int slot)
    {
        StackBase[slot] = StackItem.Empty();
        SetSlot(slot, weaponId);
    }

    private void SetSlot(int slot, int weaponId)
    {
        StackBase[slot].WeaponID = weaponId;
        KeyOf(slot, weaponId).Save();
    }

    /// <summary>Bought weapons take the first free slot, else the first of all.</summary>
    private void AddNewWeapon(int weaponId)
    {
        if (StackBase.Count == 0 || Contains(weaponId)) return;
        var slot = Math.Max(0, GetSlotID(Nothing));
        AddToStack(weaponId, slot);
        Event(Message.StackChange, WeaponSlot.Primary, slot, weaponId);
        Log.Info($"[StackController] add to stack from shop {weaponId} to slot {slot}", this);
    }

    private void Refresh()
    {
        StackBattle.Clear();
        StackBattle.AddRange(NormaliseStack());
        AnnounceFirst();
    }

    private void AnnounceFirst() => Announce(StackBattle.Count > 0 ? StackBattle[0].WeaponID : Nothing);

    private void Announce(int weaponId) => Event(Message.StackWeaponTaken, WeaponSlot.Primary, weaponId, StackBattle);

    private void Report(Message message, object?[] parameters) =>
        Log.Info($"{Object.Name}: reaction on {message}; parameters: {parameters.ToStringDebug()}; Stack: {StackBattle.Count}", this);
}
