using Varnok.Engine;

namespace Varnok;

/// <summary>What a new rank has brought: an amount of a resource, or more room on the board or at sea.</summary>
public class ItemLevelUpAwardSarvanes : UIBase, IUIItem
{
    public Image? icon;
    public Text? amountText;
    public Text? awardNameText;

    /// <summary>Takes the place of <see cref="amountText"/> for more room.</summary>
    public SceneObject? specialAmountPlace;
    public Text? specialAmountText;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemLevelUpAward;

    public void Initialize(params object?[] parameters)
    {
        ID = parameters.Int();
        if (parameters.Get<ReferencePrice>() is not { } price) return;
        var isResource = price.resourceType == ReferenceType.Resources;
        var amount = price.amount > 0 ? price.amount.ToFormatNumber(6, 0, false) : null;
        icon.Show(price.Icon);
        amountText?.Value = amount ?? "none".Translate();
        specialAmountText?.Value = amount == null ? "none".Translate() : "+" + amount;
        awardNameText?.Value = price.textLeft.Translate();
        amountText?.Object.SetActive(isResource);
        specialAmountPlace?.SetActive(!isResource);
    }

    public void DestroySelf() => Object.Destroy();
}
