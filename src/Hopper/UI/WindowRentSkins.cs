using System.Collections;
using Varnok.Engine;
using Varnok.UI;

namespace Varnok.HASLOW;

/// <summary>Three heroes that the player does not have; one of them may hop the next run.</summary>
public class WindowRentSkins : Window
{
    private const int Offers = 3;

    public RectTransform? skinsOfferPlacer;

    private readonly List<ItemSkinOffer> _skinOfferItems = [];
    private DataUnitsVennic? _allUnits;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<Page>(1) is var back and not Page.None) pageOnClose = back;
        _allUnits ??= GetDatas<DataUnitsVennic>(ReferenceType.Units);
        Refresh(_allUnits?.DrawUnowned(Offers) ?? []);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.ItemClick || parameters.Get<Page>() != Page.SkinOffer) return;
        Log.Info("The hero borrows a skin", this);
        Event(Message.RentSkin, parameters.Get<DataUnitVennic>());
        Close();
    }

    private void Refresh(List<DataUnitVennic> offers)
    {
        foreach (var item in _skinOfferItems) item.DestroySelf();
        _skinOfferItems.Clear();
        if (skinsOfferPlacer == null) return;
        if (offers.Count == 0) StartRoutine(CloseLater());
        foreach (var unit in offers)
            if (UIItemType.ItemSkinOffer.Create<ItemSkinOffer>(skinsOfferPlacer, unit) is { } item) _skinOfferItems.Add(item);
    }

    /// <summary>The request that shows this window would overtake another page.</summary>
    private IEnumerator CloseLater()
    {
        yield return null;
        Close();
    }
}
