/*
 * Checks offers that can be taken once or once in a while: the free pack of gems, the timed sale
 * and the membership. Each is taken by its button and tried again at once, for the sale and the
 * membership also by sending the purchase message itself, and must not pay twice. Restarts and
 * jumps of the clock bring the next round.
 */
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class OfferTests : IDisposable
{
    private readonly Game _game = new Game().Enter();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void APackOfGemsCanBeTakenAgainAfterItsTime()
    {
        _game.Open(Page.GemShop);
        var pack = _game.World.Find<ItemShopGemSarvanes>()!;
        var gems = Gems;
        _game.Press(pack.buyPackButton!);
        _game.Press(pack.buyPackButton!);
        // Two presses, one pack: the second finds the button closed and a countdown from four
        // hours.
        Assert.Equal((gems + Content("purchases.gems.1"), false), (Gems, pack.buyPackButton!.Interactable));
        Assert.StartsWith("03:59:", pack.packCostText!.Value);

        _game.Restart(TimeSpan.FromHours(4));
        _game.Enter();
        _game.Open(Page.GemShop);
        // The restart loads the scene anew, so the row has to be looked up again.
        pack = _game.World.Find<ItemShopGemSarvanes>()!;
        _game.Press(pack.buyPackButton!);
        Assert.Equal(gems + (2 * Content("purchases.gems.1")), Gems);
    }

    [Fact]
    public void ASaleEndsWhenItIsTakenAndGivesWayToTheRemovalOfAdvertisements()
    {
        _game.Open(Page.GemShop);
        var window = _game.Window<WindowShopGemSarvane>();
        Assert.Equal((true, false), Above(window));
        Assert.Equal((1f, "01:00:00"), (MathF.Round(window.sliderOfferEnd!.Value, 2), window.txtOfferTimeout!.Value));
        var gems = Gems;
        _game.Press(window.btnGetOffer!);
        Assert.Equal(gems + Content("purchases.sale"), Gems);
        Assert.Equal((false, true), Above(window));
        // The message goes past the button, which is hidden with the banner by now. An ended sale
        // must not pay this way either.
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Purchases, "purchases.sale");
        Assert.Equal(gems + Content("purchases.sale"), Gems);

        _game.Press(window.removeADSButton!);
        Assert.Equal((false, false), Above(window));

        // The next one begins while the game runs.
        _game.Close();
        _game.Host.Device.UtcNow += TimeSpan.FromHours(8);
        _game.Host.Run(0.5);
        _game.Open(Page.GemShop);
        // The new sale shows its banner, while the removal of advertisements, already bought,
        // stays away.
        Assert.Equal((true, false), Above(window));
    }

    [Fact]
    public void TheMembershipIsGrantedOnce()
    {
        var places = _game.Slots.Items.Count;
        _game.Place(30, 0, 0, 0);
        var reward = ExtensionsBase.GetRef<ReferencePurchase>(ReferenceType.Purchases, "olvantis.dovecrest.purchases.vip")!.rewards!.items[0];
        // The reward isn't a fixed amount: it is worked out for the payer as 30 times what the
        // slots earn per second.
        Assert.Equal(30 * _game.Slots.EarningPerSecond, reward.GetAmount(VelmoreBase.Payer!));
        for (var i = 0; i < 2; i++)
        {
            _game.Open(Page.VIP);
            _game.Press(_game.Window<WindowVIPSarvane>().btnGetFree!);
            ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.Purchases, "olvantis.dovecrest.purchases.vip");
        }

        // The membership was asked for four times, twice by button and twice by message, yet adds
        // a single place.
        Assert.Equal(places + 1, _game.Slots.Items.Count);
        Assert.Equal(3, _game.World.Find<WindowVIPSarvane>()!.Object.GetComponentsInChildren<ItemSpecialGiftSarvanes>().Count);
    }

    private static double Gems => Game.Resource("resources.gems").Value;

    private static double Content(string offer) => ExtensionsBase.GetRef<ReferencePurchase>(ReferenceType.Purchases, offer)!.rewards!.items[0].amount;

    private static (bool Sale, bool NoAds) Above(WindowShopGemSarvane window) => (window.banner!.Object.ActiveSelf, window.removeADSPlace!.Object.ActiveSelf);
}
