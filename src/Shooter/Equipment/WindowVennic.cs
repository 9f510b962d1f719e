using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The units between which the player chooses.</summary>
public class WindowVennic : Window
{
    /// <summary>Makes an item for each unit; without, they stand in the template.</summary>
    public bool dynamic = true;

    public Transform? root;
    public ToggleContainer? toggleContainer;

    private readonly List<IUIItem> _items = [];

    private bool _isFilled;

    private static List<Unit> Units => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.Units ?? [];

    public override string Description
    {
        get => $"[WindowVennic] {Object.Name}";
        set => Object.Name = value;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.EntitiesInited) Show(true, parameters);
        base.Reaction(message, parameters);
        if (message == Message.TranslateAll) Tell();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill();
    }

    public void InstantiateAll(List<Unit> units)
    {
        Log.Info($"Units: {units.Count}", this);
        for (var i = 0; i < units.Count; i++)
            if (units[i].ItemType.Create(root!, About(units, i)) is { } item) _items.Add(item);
        toggleContainer?.ReInit();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (OnScreen) Fill();
    }

    private static object?[] About(List<Unit> units, int place) =>
        [place, units[place].Name, units[place].Icon, units[place].State == ItemShopState.Locked, units[place].Settings];

    private void Fill()
    {
        if (_isFilled || !dynamic || root == null) return;
        _isFilled = true;
        InstantiateAll(Units);
    }

    /// <summary>The names in the language of now.</summary>
    private void Tell()
    {
        for (var i = 0; i < _items.Count; i++) _items[i].Initialize(About(Units, i));
    }
}
