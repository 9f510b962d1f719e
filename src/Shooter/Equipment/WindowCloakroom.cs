using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The character among its clothes, with a button at each place where it can wear something.</summary>
public class WindowCloakroom : Window
{
    private const string ButtonPath = "UI/Items/ButtonContext";

    /// <summary>What the buttons hang below: as large as the screen.</summary>
    public Transform? root;

    private readonly List<ButtonContext> _buttons = [];
    private ItemPoint? _fitting;

    public override string Description
    {
        get => $"[WindowCloakroom] {Object.Name}";
        set { }
    }

    private List<ItemPoint> Points => World.FindAll<CustomizationParts>().Find(static parts => parts.isMine)?.Object.GetComponentsInChildren<ItemPoint>() ?? [];

    /// <summary>What is pressed in the shop is tried on, until something else is or the player goes.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (OnScreen && message == Message.ItemShopClick && parameters.Get<ItemShop>()?.Entity is { } entity) TryOn(entity);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        foreach (var point in Points) Add(point);
        StartRoutine(Begin());
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        PutBack();
        foreach (var button in _buttons) button.DestroySelf();
        _buttons.Clear();
    }

    private void TryOn(ShopEntity entity)
    {
        PutBack();
        _fitting = Points.Find(point => point.type == entity.Slot.ToType());
        _fitting?.InstantiateModel(entity.ID);
    }

    /// <summary>There he wears again what is his.</summary>
    private void PutBack()
    {
        if (_fitting.Exists()) _fitting.InstantiateModel(ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.GetItemIdInSlot(_fitting.type) ?? -1);
        _fitting = null;
    }

    private void Add(ItemPoint point)
    {
        var icon = ResourcesLoader?.Load<Sprite>($"wear/{point.type}".ToLowerInvariant());
        if (root != null && ItemsFactory.Instance?.Create(ButtonPath, root, point.rootBone, icon, Enum.Parse<ItemShopType>($"Item{point.type}"), point.type.ToSlot()) is ButtonContext button)
            _buttons.Add(button);
    }

    /// <summary>The slots listen from their first frame on.</summary>
    private IEnumerator Begin()
    {
        yield return EndOfFrame.Wait;
        yield return null;
        _buttons.FirstOrDefault()?.Click();
    }
}
