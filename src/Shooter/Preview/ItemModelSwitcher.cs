using Varnok.Engine;

namespace Varnok;

/// <summary>Dresses a character: the player's in what he has chosen, others in what chance gives them.</summary>
public class ItemModelSwitcher : ModelSwitcher
{
    private const int Nothing = -1;

    private readonly Dictionary<CustomizeType, ItemPoint> _points = [];
    private readonly Dictionary<CustomizeType, ModelItem> _itemsByType = [];

    private bool IsMine => GetComponent<CustomizationParts>() is { isMine: true };

    private static EntitiesContainer? Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities);

    /// <summary>Takes the places that the character has. Of two for one kind the first counts.</summary>
    public void Init()
    {
        if (_points.Count > 0) return;
        foreach (var point in Object.GetComponentsInChildren<ItemPoint>()) _points.TryAdd(point.type, point);
    }

    /// <summary>Every character hears of every choice, and weapons are announced in the same way.</summary>
    public override bool Check(Message message, object?[] parameters) =>
        base.Check(message, parameters) && IsMine && parameters.Get<WeaponSlot>().ToType() != CustomizeType.None;

    public override Model? SetModel(object?[] parameters)
    {
        var type = parameters.Get<WeaponSlot>().ToType();
        var entity = parameters.Get<IWeaponEntity>();
        // Whoever chooses tells only a number, and the thing itself follows. With -1 nothing does.
        if (type == CustomizeType.None || (entity == null && parameters.Get<int?>() is not Nothing)) return null;
        Init();
        if (_itemsByType.Remove(type, out var before)) before.DestroySelf();
        var model = entity == null ? null : base.SetModel(parameters);
        _points.GetValueOrDefault(type)?.Wear(_itemsByType.GetValueOrDefault(type));
        return model;
    }

    /// <summary>The item itself stays unseen: its place on the character shows it.</summary>
    public override Model? InstantiateModel(Template template)
    {
        Init();
        var item = template.Create<ModelItem>(Object);
        if (_points.GetValueOrDefault(item.type) is not { } point)
        {
            Log.Error($"{Object.Name} ItemPoint '{item.type}' was not found!", this);
            item.DestroySelf();
            return null;
        }

        item.Init();
        item.Skin?.IsVisible = false;
        item.Object.SetParent(point.Object, keepWorld: false);
        return _itemsByType[item.type] = item;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Init();
        foreach (var point in _points.Values)
        {
            if (!IsMine) point.InstantiateModel(ByChance(point.type));
            else if (ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetItemIdInSlot(point.type) is >= 0 and var worn && Entities?.GetWeaponByID(worn) is { } entity)
                SetModel([entity, entity.Slot]);
        }
    }

    /// <summary>About every third wears nothing of a kind.</summary>
    private int ByChance(CustomizeType type)
    {
        var things = Entities?.WeaponsEntities.FindAll(entity => entity.Slot.ToType() == type) ?? [];
        return things.Count == 0 || World.Random.Range(0, 3) == 0 ? Nothing : things.RandomElement()!.Id;
    }
}
