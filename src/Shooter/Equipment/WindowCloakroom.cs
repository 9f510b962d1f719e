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

    public override string Description
    {
        get => $"[WindowCloakroom] {Object.Name}";
        set { }
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        foreach (var point in World.FindAll<CustomizationParts>().Find(static parts => parts.isMine)?.Object.GetComponentsInChildren<ItemPoint>() ?? []) Add(point);
        StartRoutine(Begin());
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        foreach (var button in _buttons) button.DestroySelf();
        _buttons.Clear();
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
