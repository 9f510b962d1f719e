using Varnok.Engine;

namespace Varnok;

/// <summary>One of the gifts that an offer brings: a picture and what it is.</summary>
public class ItemSpecialGiftSarvanes : UIBase, IUIItem
{
    public Image? icon;
    public Text? boostInfoText;

    private ReferenceRewardUniversal? _reward;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemSpecialGift;

    public void Initialize(params object?[] parameters)
    {
        _reward = parameters.Get<ReferenceRewardUniversal>();
        ID = parameters.Int();
        Show();
    }

    public void DestroySelf() => Object.Destroy();

    /// <summary>The language may have changed since the gift was last seen.</summary>
    protected override void OnEnable() => Show();

    private void Show()
    {
        if (_reward == null) return;
        icon.Show(_reward.Icon);
        boostInfoText?.Value = _reward.TextRight.Translate();
    }
}
