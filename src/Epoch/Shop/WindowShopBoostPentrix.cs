using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Sells lasting bonuses. Above them stands the boost that an advertisement brings, then the cheapest.</summary>
public class WindowShopBoostPentrix : WindowCollection
{
    public ReferenceGetter timeBonusRef = new(ReferenceType.TimeBonuses, "timeBonuses.goldx2");

    /// <summary>Says what to do for more, while there is nothing to take.</summary>
    public SceneObject? nothing;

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
        foreach (var item in Items.OfType<ItemShopBoostPentrix>().OrderBy(static item => item.Cost)) item.Object.SetAsLastSibling();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        nothing?.SetActive(Items.Count == 0 && _boost is not { Object.ActiveSelf: true });
    }
}
