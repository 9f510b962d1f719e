using Varnok.Engine;

namespace Varnok;

/// <summary>Gives a screen its header: a title and a button that leads away.</summary>
public class PanelHeader : UIBase
{
    /// <summary>What the header is put below.</summary>
    public Transform? root;

    [ContentKey("text")]
    public string key = "window_shop_title";

    /// <summary>Where the header's button leads; None leaves the button out.</summary>
    public Page page = Page.Main;

    private ItemHeader? _header;

    /// <summary>Made on first use; null without a root or a template.</summary>
    public ItemHeader? Header => _header ??= root == null ? null : UIItemType.ItemHeader.Create<ItemHeader>(root, key, page);

    public Button? GetButtonObject() => Header?.HeaderButton;

    protected override void OnStart()
    {
        if (Header == null) Log.Error("Header is null", this);
    }
}
