/*
 * Refreshes the settings window at each showing from the flag and the purchase that the two
 * reference getters point to. Init wires both presses once, and each goes through Open, which
 * hands the target page the page the player came from.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The settings, with the ways to rate the game and to have advertisements removed.</summary>
public class WindowSettingsPentrix : WindowSettings
{
    public Button? removeADS;
    public ReferenceGetter removeADSPurchase = new(ReferenceType.Purchases, "pentrix.purchases.adsremove");
    public Button? rateUs;
    public ReferenceGetter rateUsBool = new(ReferenceType.Bools, "bools.rateUs");
    public Text? version;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        rateUs?.Interactable = rateUsBool.GetData<DataBool>() is { Value: false };
        // A count of 0 shows the button and a count of 1 hides it. A missing purchase record fails
        // the pattern too, so the button is hidden then as well.
        removeADS?.Object.SetActive(removeADSPurchase.GetData<DataPurchase>() is { Count: <= 0 });
        version?.Value = DevelopmentInfo is { } info ? "V" + info.Version : "";
    }

    public override void Init()
    {
        base.Init();
        removeADS.OnPress(() => Open(Page.RemoveAds));
        rateUs.OnPress(() => Open(Page.RateUs));
    }

    private static void Open(Page page) => Pages.Open(page, UI?.CurrentPage ?? Page.Settings);
}
