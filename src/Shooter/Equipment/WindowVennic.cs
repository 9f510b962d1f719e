using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The units between which the player chooses.</summary>
public class WindowVennic : Window
{
    /// <summary>Makes an item for each unit; without, they stand in the template.</summary>
    public bool dynamic = true;

    public Transform? root;
    public ToggleContainer? toggleContainer;

    private bool isFilled;

    public override string Description
    {
        get => $"[WindowVennic] {Object.Name}";
        set => Object.Name = value;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.EntitiesInited) Show(true, parameters);
        base.Reaction(message, parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill();
    }

    public void InstantiateAll(List<Unit> units)
    {
        Log.Info($"Units: {units.Count}", this);
        for (var i = 0; i < units.Count; i++) units[i].ItemType.Create(root!, i, units[i].Name, units[i].Icon, units[i].State == ItemShopState.Locked);
        toggleContainer?.ReInit();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (OnScreen) Fill();
    }

    private void Fill()
    {
        if (isFilled || !dynamic || root == null) return;
        isFilled = true;
        InstantiateAll(ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.Units ?? []);
    }
}
