using Varnok.Engine;

namespace Varnok;

/// <summary>A counter of what the player has of a resource. It follows every change, and a tap may open a page.</summary>
public class ItemResource : UIBase, IUIItem, IMoneyCounter
{
    private const int UsualDigits = 6;

    public Image? image;
    public Text? value;

    /// <summary>Shown only for a resource that opens a page.</summary>
    public Button? button;

    /// <summary>The whole counter.</summary>
    public Button? buttonMain;

    public int soundButtonClick = 11;

    // How large numbers are written; see ExtensionMethods.ToFormatNumber. Below 1 digit the usual form is taken.
    public int formatDigitsCount;
    public int formatDotDigitsCount;
    public bool hideZero;

    private DataResource? _resource;
    private bool _changed;

    public DataResource? Resource => _resource;

    public double Shown { get; private set; }

    public Transform Target => image?.Transform ?? Transform;

    public Action? OnClick { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemResource;

    public int ID
    {
        get => 0;
        set { }
    }

    /// <summary>Takes the record, the counter's place among its siblings, and the number of digits.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        Unfollow();
        _resource = parameters.Get<DataResource>();
        formatDigitsCount = parameters.Get<int>(1);
        if (_resource == null) return;
        Object.Name = $"ItemResource [{_resource.ReferenceId}]";
        Follow(_resource, OnChanged);
        Write();
        image.Show(_resource.Reference?.Icon);
        button?.Object.SetActive(PageOnClick != Page.None);
        Object.SiblingIndex = parameters.Get<int>();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void Move(int index) { }

    public void Catch() => _changed = true;

    protected override void OnEnable() => GiftFlight.Add(this);

    protected override void OnDisable() => GiftFlight.Remove(this);

    /// <summary>However much comes in within a frame, it is written once.</summary>
    protected override void OnFrame()
    {
        if (_changed && !GiftFlight.Holds(this)) Write();
    }

    protected override void OnStart()
    {
        button?.Click += OnClickButton;
        buttonMain?.Click += OnClickButton;
    }

    private Page PageOnClick => _resource?.Reference?.pageOnClick ?? Page.None;

    private void OnChanged() => _changed = true;

    private void Write()
    {
        _changed = false;
        if (value == null || _resource == null) return;
        Shown = _resource.Value;
        value.Value = formatDigitsCount >= 1
            ? _resource.Value.ToFormatNumber(formatDigitsCount, formatDotDigitsCount, hideZero)
            : _resource.Value.ToFormatNumber(UsualDigits, 0, false);
    }

    private void OnClickButton()
    {
        OnClick?.Invoke();
        if (PageOnClick == Page.None) return;
        // From a window the way leads back into it.
        if (UI?.CurrentPage is { } from && from != PageOnClick && from is not (Page.None or Page.Base or Page.Main))
            Pages.Open(PageOnClick, from);
        else Pages.Open(PageOnClick);
        Sounds?.Play(soundButtonClick);
    }
}
