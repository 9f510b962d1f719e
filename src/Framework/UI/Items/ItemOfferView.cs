using Varnok.Engine;

namespace Varnok;

/// <summary>A line of an offer: a picture, a text, a picture.</summary>
public class ItemOfferView : UIBase, IUIItem
{
    public Image? leftIcon;
    public Image? rightIcon;
    public Text? middleText;

    public int ID
    {
        get => Object.Id;
        set { }
    }

    public virtual UIItemType ItemType => UIItemType.ItemOfferView;

    /// <summary>Takes the left picture's path, the text's key and the right picture's path.</summary>
    public virtual void Initialize(params object?[] parameters) =>
        Init(parameters.Get<string>(), parameters.Get<string>(1), parameters.Get<string>(2));

    public void Init(string? left, string? text, string? right)
    {
        leftIcon.Show(left);
        rightIcon.Show(right);
        if (middleText != null && !string.IsNullOrEmpty(text)) middleText.Value = text.Translate();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void Move(int index) { }
}
