/*
 * Describes a slot by its place, group, income and prices; OnFilled then overwrites the price's
 * links and the automation bonus id with values built from the slot's own id and group.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A slot of a board, or a plot of a garden, which has a price and an income.</summary>
public class ReferenceSlotLorrish : Reference, IFilled
{
    public Vector2 position;
    public int group;
    public string automationBonusID = "";
    public string profitsBonusID = "";
    public string profitsSeedsBonusID = "";
    public string prices20BonusID = "";
    public double incomeInterval;
    public double incomeValue;
    public ReferencePriceResource startPrice = new();
    public ReferencePriceGeometryProgression price = new();

    public void OnFilled()
    {
        price.id = Id + ".price";
        price.dependenceReferenceType = ReferenceType.Slots;
        price.dependenceReferenceId = Id;
        price.category = "buy_plants";
        price.resourceId = "resources.gold";
        // Replaces whatever the row gave: group 3 yields pBonus.automation.3, so slots of one
        // group share one id.
        automationBonusID = string.Create(CultureInfo.InvariantCulture, $"pBonus.automation.{group}");
    }
}
