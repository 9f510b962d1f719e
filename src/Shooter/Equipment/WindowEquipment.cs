using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Dresses the character on the stand: a row for each kind of part, beside the choice of colours.</summary>
public class WindowEquipment : Window
{
    public Transform? content;
    public Button? randomButton;

    private readonly List<ItemCustomizationSlot> _items = [];
    private List<ICustomizationSlot> _slots = [];

    public override void Init()
    {
        base.Init();
        randomButton.OnPress(OnRandomClick);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ItemsInited && parameters.Get<List<ICustomizationSlot>>() is { } list) Fill(list);
    }

    /// <summary>The character may have told of its parts before the lobby's windows were there.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (World.FindAll<CustomizationParts>().Find(static parts => parts.isMine) is not { Inited: true } character) return;
        Fill([.. character.DictionarySlots.Values]);
    }

    public void OnRandomClick()
    {
        foreach (var slot in _slots) slot.Randomize();
        foreach (var item in _items) item.UpdateInfo();
    }

    private void Fill(List<ICustomizationSlot> list)
    {
        if (content == null) return;
        _slots = list;
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        foreach (var slot in _slots)
            if (UIItemType.ItemCustomizationSlot.Create<ItemCustomizationSlot>(content, slot) is { } item) _items.Add(item);
    }
}
