/*
 * Turns battle messages into chat lines. Reaction creates an item, and AddNewItem puts it first,
 * drops the oldest if there are too many and starts its time. Both ways out go through Remove.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells who has beaten whom, who came and who left: the last few lines, each for some seconds.</summary>
public class PanelBattleChat : Panel
{
    public int maxItems = 4;

    /// <summary>Seconds.</summary>
    public float lifeTime = 6;

    public Transform? root;

    /// <summary>The newest first.</summary>
    private readonly List<IUIItem> _items = [];

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.BattleMessageRequest) return;
        var icon = parameters.Get<string>(3) is { } path ? ResourcesLoader?.Load<Sprite>(path.TrimStart('/')) : null;
        // ItemBattleChat picks these out by type and order, so the strings must stay performer,
        // victim, action.
        var item = UIItemType.ItemBattleChat.Create(root ?? Transform, parameters.Get<string>(), parameters.Get<string>(1), parameters.Get<string>(2), parameters.Int(), icon, parameters.Get<bool>());
        if (item != null) AddNewItem(item);
    }

    public void AddNewItem(IUIItem item)
    {
        _items.Insert(0, item);
        // One item is added at a time, so removing one is enough: with maxItems 4, the fifth
        // pushes out the first.
        if (_items.Count > maxItems) Remove(_items[^1]);
        StartRoutine(LifeTime(lifeTime, item));
    }

    private void Remove(IUIItem item)
    {
        // A line that was crowded out still has its routine running; the list no longer holds it
        // then, so it isn't destroyed twice.
        if (_items.Remove(item)) item.DestroySelf();
    }

    private IEnumerator LifeTime(float seconds, IUIItem item)
    {
        yield return new WaitSeconds(seconds);
        Remove(item);
    }
}
