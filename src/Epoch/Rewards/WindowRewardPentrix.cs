/*
 * Shows the price passed as parameter, with its big icon if the sprites have one and its usual
 * icon otherwise. Units are named by translating their id plus ".name", while other rewards show
 * their amount after a plus sign.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Shows a reward that the player has got.</summary>
public class WindowRewardPentrix : Window
{
    public Image? image;
    public Text? amount;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<IPrice>() is not { } price || Payer is not { } payer) return;
        var big = price.GetIcon("big");
        image.Show(World.Sprites.Has(big) ? big : price.Icon);
        amount?.Value = price.ResourceType == ReferenceType.Units ? (price.ResourceId + ".name").Translate() : "+" + price.GetAmountString(payer);
    }
}
