using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Sells lasting bonuses. Above them stands the boost that an advertisement brings.</summary>
public class WindowShopBoostPentrix : WindowCollection
{
    public ReferenceGetter timeBonusRef = new(ReferenceType.TimeBonuses, "timeBonuses.goldx2");

    private ItemTimeBonusPentrix? _boost;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateAll();
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestADS, RequestADSType.Interstitial, "boosts");
    }

    public override void UpdateAll()
    {
        base.UpdateAll();
        if (itemsParent == null) return;
        if (_boost == null) _boost = UIItemType.ItemTimeBonus.Create<ItemTimeBonusPentrix>(itemsParent, timeBonusRef.Data);
        else _boost.Initialize();
        _boost?.Object.SiblingIndex = 0;
    }
}
