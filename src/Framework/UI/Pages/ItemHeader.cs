using Varnok.Engine;

namespace Varnok;

/// <summary>The header of a screen.</summary>
public class ItemHeader : UIBase, IUIItem
{
    public UIButtonSetPage? button;
    public Text? text;

    private string _key = "";

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemHeader;

    public Button? HeaderButton => button?.ButtonObject;

    /// <summary>Takes the title's key and the page where the button leads.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _key = parameters.Str() ?? "";
        ShowTitle();
        if (button == null) return;
        var page = parameters.Get<Page>();
        if (page == Page.None) button.Object.SetActive(false);
        else button.Page = page;
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void Move(int index) { }

    /// <summary>The language may have changed since the screen was last seen.</summary>
    protected override void OnEnable() => ShowTitle();

    private void ShowTitle()
    {
        text?.Value = _key.Translate();
    }
}
