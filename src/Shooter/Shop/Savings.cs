using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What the coins are for: the next weapon, and how much is missing.</summary>
public class Savings : Panel
{
    public Text? label;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message is Message.SetPage or Message.EntitiesInited or Message.TranslateAll or Message.RefreshShopItemStats) Tell();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Tell();
    }

    private void Tell()
    {
        var weapon = MarketOnly.HasMarket ? ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.ShopEntities
            .Where(static goods => goods is { IsAvailable: true, ItemShopType: ItemShopType.ItemPrimary, State: ItemShopState.Priced }).MinBy(static goods => (int)goods.Cost) : null;
        var missing = (int)(weapon?.Cost ?? new Cost()) - (ExtensionsBase.Instance<IProfile>(StaticType.Profile)?.Credits ?? 0);
        label?.Value = weapon == null ? "" : missing <= 0 ? "savings_enough".Translate() : "savings_rest".Translate().Format(weapon.Title.Translate(), WindowAccountInfo.GetMoneyFormat($"{missing}", " "));
    }
}
