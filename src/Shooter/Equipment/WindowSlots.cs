using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What the player has taken along, beside the table of the teams while its key is held.</summary>
public class WindowSlots : Window
{
    public Transform? contentConteiner;

    private readonly List<IUIItem> _instantiated = [];

    public override string Description
    {
        get => $"[WindowSlots] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>No page shows it.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Result when parameters.Get<bool>():
                if (parameters.Get<ResultContext>() == ResultContext.TabPressed) Show(_instantiated.Count > 0);
                break;
            case Message.Result:
            case Message.SetPage when parameters.Get<Page>() != Page.Battle:
                Show(false);
                break;
            case Message.SetStackElements when parameters.Get<bool>() && parameters.Get<List<int>>() is { } weapons:
                Fill(weapons);
                break;
        }
    }

    public void ClearElements()
    {
        foreach (var item in _instantiated) item.DestroySelf();
        _instantiated.Clear();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Event(Message.SetStackElements);
    }

    /// <summary>An empty place has no weapon.</summary>
    private void Fill(List<int> weapons)
    {
        ClearElements();
        var entities = ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ShopEntities ?? [];
        foreach (var id in weapons.Where(static id => id >= 0))
            if (entities.Find(entity => entity.ID == id) is { } entity && UIItemType.ItemShopBattle.Create(contentConteiner ?? Transform, _instantiated.Count, entity) is { } item) _instantiated.Add(item);
    }
}
