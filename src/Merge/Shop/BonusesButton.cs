using Varnok.Engine;

namespace Varnok;

/// <summary>Leads to the lasting bonuses of the shop. It calls whoever can pay one, also with gold that is yet to be exchanged.</summary>
public sealed class BonusesButton : UIButtonBase, IGiver
{
    private const int Bonuses = 1;

    public bool HasGift =>
        Payer is { } payer && GetRef<ReferenceAction>(ReferenceType.Actions, "actions.goldtopremium") is { } exchange
        && GetData<DataResource>(ReferenceType.Resources, "resources.gold") is { } gold
        && GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses) is { } bonuses
        && bonuses.Items.Exists(item => item is DataPermanentBonus { Reference.place: BonusPlace.Shop, NextGrade.price: { } price }
            && (price.GetAmount(payer) - (price.FindRecord(payer)?.AmountValue ?? 0)) * exchange.price.amount <= gold.Value);

    public override void OnTweenComplete()
    {
        base.OnTweenComplete();
        Pages.Open(Page.Shop, Bonuses);
    }
}
