using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Gems, coins and what is free. What the player came for stands next to the free things.</summary>
public class WindowShopResourcePentrix : Window
{
    public RectTransform? coinItemsPlacer;
    public RectTransform? gemItemsPlacer;
    public RectTransform? freeItemsPlacer;
    public ScrollView? scrollRect;

    private readonly List<ItemShopCoin> _coinItems = [];
    private bool _hasGems;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateGemItems();
        UpdateCoinItems();
        BlockOf(parameters.Get<Page>() == Page.CurrencyExchange ? coinItemsPlacer : gemItemsPlacer)?.SiblingIndex = 0;
        BlockOf(freeItemsPlacer)?.SiblingIndex = 0;
        scrollRect?.NormalizedPosition = System.Numerics.Vector2.One;
    }

    public void UpdateGemItems()
    {
        if (_hasGems || gemItemsPlacer == null || GetDatas<DataPurchases>(ReferenceType.Purchases) is not { } purchases) return;
        _hasGems = true;
        foreach (var purchase in purchases.ItemsSorted)
            if (purchase.Reference is ReferencePurchase { place: BonusPlace.Shop }) UIItemType.ItemShopGem.Create(gemItemsPlacer, purchase);
    }

    public void UpdateCoinItems()
    {
        foreach (var item in _coinItems) item.Initialize();
        if (_coinItems.Count == 0 && coinItemsPlacer != null && GetDatas<DataTimeWarps>(ReferenceType.TimeWarps) is { } warps)
            _coinItems.AddRange(DrawItems<ItemShopCoin>(coinItemsPlacer, warps, UIItemType.ItemShopCoin));
    }

    /// <summary>A block is its heading and the row of its items.</summary>
    private static SceneObject? BlockOf(RectTransform? items) => items?.Object.Parent;
}
