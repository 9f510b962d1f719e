using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A tab of a shop: tells when it is tapped; the shop's screen decides which tab is open. No game uses it.</summary>
public class WindowTabs : UISender, IShopTabs
{
    /// <summary>What the tab offers.</summary>
    public ItemShopType itemType;

    // Colours of the open tab and of the others.
    public Color selectionColor = new(1, 0.9215686f, 0.0156863f);
    public Color baseColor = new(0, 0, 1);

    public Image? bodyImage;

    private Button? _tabButton;

    public virtual ItemShopType ItemType => itemType;

    public override string Description
    {
        get => $"[Window tabs] {Object.Name}";
        set { }
    }

    public virtual void Collapse() => Paint(baseColor);

    public virtual void Open() => Paint(selectionColor);

    public virtual void Show(bool show) => Object.SetActive(show);

    public virtual void SetEnabled(bool state)
    {
        _tabButton?.Interactable = state;
    }

    /// <summary>The button is known from the start, so a tab that was never shown can be disabled.</summary>
    public override void Init()
    {
        base.Init();
        _tabButton = GetComponent<Button>();
        _tabButton?.Click += OnClick;
    }

    protected override void OnStart()
    {
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    private void OnClick()
    {
        Log.Info($"[Window tab] {Object.Name} clicked!", this);
        Event(Message.TabShopSelect, this, itemType);
    }

    private void Paint(Color color)
    {
        bodyImage?.Color = color;
    }
}
