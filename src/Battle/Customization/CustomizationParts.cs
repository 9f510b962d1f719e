using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A character whose parts can be exchanged: children of the model named after their kind, of which one each shows. It also
/// wears one of several skins. The player's own character remembers both; others look as chance will have it.
/// </summary>
public class CustomizationParts : VelmoreBase, ISubscriber
{
    public Transform? root;
    public List<CustomizeType> customizationParameters = [CustomizeType.Head, CustomizeType.Body, CustomizeType.Extra, CustomizeType.Legs];
    public List<UnitSkin>? skins;
    public bool isMine;

    private List<ICustomizationSlot> _slots = [];
    private int _currentSkin = -1;

    public Transform Root => root ??= Transform;

    public bool Inited => _slots.Count > 0;

    public Dictionary<CustomizeType, CustomizationSlot> DictionarySlots { get; set; } = [];

    /// <summary>Takes the skins that there are, and puts on the one that was chosen before. Where it isn't among them, the choice is kept for elsewhere.</summary>
    public void SetValues(List<UnitSkin> skins, bool isMine)
    {
        this.isMine = isMine;
        this.skins = [.. this.skins ?? [], .. skins];
        Log.Info($"{Object.Name} - set skins: {skins.Count}", this);
        var saved = SaveKey.Skin.Get(0);
        _currentSkin = saved >= 0 && saved < this.skins.Count ? saved : 0;
        Wear(_currentSkin);
    }

    public void NextSkin(int direction)
    {
        if (skins is not { Count: > 0 }) return;
        _currentSkin += direction;
        if (_currentSkin < 0) _currentSkin = skins.Count - 1;
        if (_currentSkin >= skins.Count) _currentSkin = 0;
        SetSkin(_currentSkin);
    }

    public void SetSkin(int index)
    {
        if (Wear(index) && isMine) SaveKey.Skin.Set(index);
    }

    private bool Wear(int index)
    {
        if (skins is not { Count: > 0 })
        {
            Log.Error($"{Object.Name} - Skins {(skins == null ? "is Null" : "count is 0")}!", this);
            return false;
        }

        skins[index].Apply(Root.Object);
        Log.Info("SkinSet", this);
        if (isMine) ExtensionsBase.Reaction(StaticType.UI, Message.SkinSet, skins[index]);
        return true;
    }

    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.NextSkin && isMine) NextSkin(parameters.Int());
    }

    public void Init()
    {
        _slots = [];
        DictionarySlots = [];
        foreach (var kind in customizationParameters)
            foreach (var child in Root.Object.Children)
                if (child.Name.Contains(kind.ToString(), StringComparison.OrdinalIgnoreCase)) Add(kind, child);
        foreach (var slot in _slots)
        {
            if (isMine) slot.Load();
            else slot.Randomize();
        }

        WornPart.Dress(Root.Object);
        if (isMine) ExtensionsBase.Reaction(StaticType.UI, Message.ItemsInited, _slots);
        else if (skins is { Count: > 0 }) SetSkin(World.Random.Range(0, skins.Count));
    }

    protected override void OnStart()
    {
        if (!Inited) Init();
        Listen(StaticType.UI);
    }

    private void Add(CustomizeType kind, SceneObject part)
    {
        if (!DictionarySlots.TryGetValue(kind, out var slot))
        {
            slot = new CustomizationSlot(kind, isMine);
            DictionarySlots[kind] = slot;
            _slots.Add(slot);
        }

        slot.Add(new CustomizationItem(part.Name.ToLowerInvariant(), part.Transform), part.ActiveSelf);
    }
}
