/*
 * Fills the shop window with a card for each permanent bonus placed among the boosts. AfterShow
 * fetches the records, draws the cards and then follows the records, so that a change runs
 * UpdateBonuses again. The first successful run creates the cards and later runs only repaint
 * them.
 */
using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>Raises the permanent bonuses that are placed among the boosts, a grade at a time.</summary>
public class WindowShopMabrekSarvane : Window
{
    public Transform? othersElementsPlacer;

    /// <summary>
    /// Doubles as the sign that the cards exist: while it is empty, UpdateBonuses tries to create
    /// them.
    /// </summary>
    private readonly Dictionary<DataPermanentBonus, ItemShopMabrekSarvanes> _bonusItems = [];
    private DataPermanentBonuses? _dataPermanentBonuses;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // Must be set before UpdateBonuses, which does nothing while it is null.
        _dataPermanentBonuses = GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses);
        PanelPlayer.ShowShopResources();
        UpdateBonuses();
        Follow(_dataPermanentBonuses, UpdateBonuses);
    }

    private void UpdateBonuses()
    {
        if (_dataPermanentBonuses == null || othersElementsPlacer == null) return;
        if (_bonusItems.Count > 0)
        {
            foreach (var (bonus, item) in _bonusItems) item.UpdateItem(bonus);
            return;
        }

        // Walks the reference rows and not the records, because the row holds the place and the
        // sorted order. A row whose data is no permanent bonus gets no card.
        foreach (var row in GetRefs<ReferencePermanentBonuses>(ReferenceType.PermatentBonuses)?.ItemsSorted.OfType<ReferencePermanentBonus>() ?? [])
        {
            if (row.place == BonusPlace.Boosts && row.Data is DataPermanentBonus bonus
                && UIItemType.ItemShopMabrek.Create<ItemShopMabrekSarvanes>(othersElementsPlacer, bonus, Payer) is { } item)
            {
                _bonusItems[bonus] = item;
            }
        }
    }
}
