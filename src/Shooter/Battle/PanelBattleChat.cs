using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells who has beaten whom, who came and who left: the last few lines, each for some seconds.</summary>
public class PanelBattleChat : UIBase, ISubscriber
{
    public int maxItems = 4;

    /// <summary>Seconds.</summary>
    public float lifeTime = 6;

    public Transform? root;

    /// <summary>The newest first.</summary>
    private readonly List<IUIItem> items = [];

    public string Description
    {
        get => $"[PanelBattleChat] {Object.Name}";
        set => Object.Name = value;
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.BattleMessageRequest) return;
        var icon = parameters.Get<string>(3) is { } path ? ResourcesLoader?.Load<Sprite>(path.TrimStart('/')) : null;
        var item = UIItemType.ItemBattleChat.Create(root ?? Transform, parameters.Get<string>(), parameters.Get<string>(1), parameters.Get<string>(2), parameters.Int(), icon, parameters.Get<bool>());
        if (item != null) AddNewItem(item);
    }

    public void AddNewItem(IUIItem item)
    {
        items.Insert(0, item);
        if (items.Count > maxItems) Remove(items[^1]);
        StartRoutine(LifeTime(lifeTime, item));
    }

    protected override void OnStart() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    protected override void OnDestroy() => ExtensionsBase.RemoveSubscriber(StaticType.UI, this);

    private void Remove(IUIItem item)
    {
        if (items.Remove(item)) item.DestroySelf();
    }

    private IEnumerator LifeTime(float seconds, IUIItem item)
    {
        yield return new WaitSeconds(seconds);
        Remove(item);
    }
}
