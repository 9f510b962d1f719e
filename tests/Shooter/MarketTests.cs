/*
 * Plays the game "drumbel" through a headless host and checks its weapon market: buying, selling,
 * the three slots, what rank and credits unlock, and how the purchases turn up in battle. The
 * tests act as a player would, with taps, keys and the mouse wheel, then let game time run and
 * read the result from the objects in the world or from the profile. The constructor starts the
 * game and signs in, so each test begins in the lobby. Game time passes only through the host,
 * which is why nearly every input is followed by a run before anything is asserted.
 */
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class MarketTests : IDisposable
{
    private readonly HeadlessHost _host = new("drumbel");

    /// <summary>
    /// The two seconds let the first scene come up, since SignIn taps objects that have to exist by
    /// then.
    /// </summary>
    public MarketTests()
    {
        _host.Run(2);
        SignIn();
    }

    /// <summary>
    /// The profile is looked up on every access, so the value also holds after a restart, when an
    /// earlier reference might belong to the previous run.
    /// </summary>
    private static int Credits
    {
        get => ExtensionsBase.Instance<IProfile>(StaticType.Profile)!.Credits;
        set => ExtensionsBase.Instance<IProfile>(StaticType.Profile)!.Credits = value;
    }

    /// <summary>
    /// Takes the first weapon found below the player's own unit. It works only in battle, because
    /// without a current unit the chain throws.
    /// </summary>
    private static string InHand => VelmoreBase.GameManager!.CurrentTransform!.Object.GetComponentInChildren<WEAPONS.WeaponBehavior>()!.Object.Name;

    private bool IsTheWheelExplained => _host.World.FindAll<Text>().Exists(static text => text.Value == "weapon_wheel".Translate());

    /// <summary>
    /// Sorted by slotID, so that an index means a slot whatever order the world lists them in. The
    /// titles are translated text, which is why the tests compare them with Translate().
    /// </summary>
    private string[] Slots => [.. _host.World.FindAll<ItemSelector>().OrderBy(static slot => slot.slotID).Select(static slot => slot.itemTitle!.Value)];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void WhatWasBoughtForASlotIsKeptAndCarriedIntoBattle()
    {
        _host.Tap("market");
        // Without a slot it takes the free one.
        Assert.Equal(ItemShopState.Selected, Goods("Rifle").Entity.State);
        // A refused purchase must cost nothing, so the same button is pressed twice: first "no"
        // leaves 1,000,000, then "yes" takes 600,000 for the shotgun and leaves 400,000.
        Press(Goods("Shotgun").buttonBuy!.Object);
        _host.Tap("no");
        Assert.Equal(1_000_000, Credits);
        Press(Goods("Shotgun").buttonBuy!.Object);
        _host.Tap("yes");
        Assert.Equal(400_000, Credits);
        Assert.Equal(["Rifle".Translate(), "Shotgun".Translate(), "Pistol".Translate()], Slots);

        // The restart shows that the purchase was saved and not merely held in memory.
        _host.Restart(TimeSpan.FromHours(1));
        _host.Run(2);
        _host.Tap("market");
        Assert.Equal("Shotgun".Translate(), Slots[1]);
        // The next weapon in line takes the place of one that is sold.
        Press(_host.World.FindAll<ItemSelector>().Find(static slot => slot.slotID == 0)!.Object);
        // Slot 0 was selected just before. Selling the rifle pays 48,000, so 400,000 becomes
        // 448,000. The shotgun moves from slot 1 to slot 0, slot 1 falls empty, and the pistol
        // stays in slot 2.
        Press(Goods("Rifle").Object);
        _host.Tap("sell");
        _host.Tap("yes");
        Assert.Equal(448_000, Credits);
        Assert.Equal(["Shotgun".Translate(), "slot_empty".Translate(), "Pistol".Translate()], Slots);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);

        _host.Tap("fight");
        _host.Run(4);
        Assert.Equal(Page.Battle, VelmoreBase.UI!.CurrentPage);
        Assert.Equal("Shotgun", InHand);
        // One notch goes from the shotgun straight to the pistol, past the empty slot between
        // them.
        _host.Hand.Wheel(-1);
        _host.Run(0.2);
        Assert.Equal("Pistol", InHand);

        // The line of weapons tells which one is in the hand, and what is left in it.
        var line = _host.World.FindAll<ItemStackElement>();
        // Only two entries exist, as the empty slot gets none: index 0 is the shotgun, index 1 the
        // pistol now in hand.
        Assert.Equal([false, true], line.Select(static item => item.toggle!.IsOn));
        Assert.True(IsTheWheelExplained);
        _host.Run(6);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(0.5);
        _host.Hand.Release(Key.MouseLeft);
        // Only the weapon that fired loses charge; the shotgun's bar stays at exactly 1.
        Assert.True(line[1].itemCharge!.FillAmount < 1);
        Assert.Equal(1, line[0].itemCharge!.FillAmount);
        _host.Hand.Hold(Key.Tab);
        _host.Run(0.2);
        Assert.Equal("Shotgun".Translate(), Assert.Single(_host.World.FindAll<ItemShopBattle>()).title!.Value);
        _host.Hand.Release(Key.Tab);
        _host.Run(0.2);
        Assert.Empty(_host.World.FindAll<ItemShopBattle>());
        _host.Hand.Press(Key.D1);
        _host.Run(0.2);
        Assert.Equal("Shotgun", InHand);

        // A hammer needs no paint, and nobody tells its shots.
        var hands = VelmoreBase.GameManager!.CurrentTransform!.Object.GetComponent<WEAPONS.WeaponSwitcher>()!;
        Assert.True(hands.GetWeapon(_host.World.Templates.Create("bundles/weapons/hammer"), true));
        _host.Run(1);
        // The display for the charge still exists with the hammer in hand, but it has no text
        // below it.
        Assert.Null(_host.World.FindAll<PlayerParameter>().Find(static display => display.setting == SettingName.Cage)!.Object.GetComponentInChildren<Text>());
        Assert.DoesNotContain(_host.World.FindAll<Text>(), static text => text.Value.StartsWith("advice_empty".Translate(), StringComparison.Ordinal));
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhoSellsHisMainWeaponHoldsTheSecondOneInTheLobbyAsInBattle()
    {
        // Without a rifle the slots hold no main weapon, so both the model in the lobby and the
        // hand in battle have to fall back to the pistol.
        _host.Tap("market");
        Press(Goods("Rifle").Object);
        _host.Tap("sell");
        _host.Tap("yes");
        Assert.Equal("Pistol", Assert.Single(_host.World.FindAll<ModelWeapon>()).Object.Name);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);
        _host.Tap("fight");
        _host.Run(4);
        Assert.Equal("Pistol", InHand);
        Assert.False(IsTheWheelExplained);
        // Nor is there a caption for main weapons that he lacks.
        _host.Hand.Hold(Key.Tab);
        _host.Run(0.2);
        Assert.DoesNotContain(_host.World.FindAll<Text>(), static text => text.Value == "slots_carried".Translate());
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void RankAndMoneyDecideWhatIsForSale()
    {
        // This is exactly the price of the shotgun, so it checks that a player with just enough
        // can buy.
        Credits = 600_000;
        _host.Tap("market");
        Assert.True(Goods("Shotgun").buttonBuy!.Interactable);
        Assert.False(Goods("MachineGun").buttonBuy!.Interactable);
        Assert.Equal(ItemShopState.Locked, Goods("Sniper").Entity.State);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.6);

        // Somebody may join without a new rank, too.
        foreach (var (experience, news) in new[] { (500, "Sniper"), (650, "unit_tinker") })
        {
            ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Set(experience);
            // The news is expected on the return to the lobby, so each round goes into the battle
            // page and back after the experience is set.
            foreach (var page in new[] { Page.Battle, Page.Base })
            {
                Pages.Open(page);
                _host.Run(0.5);
            }

            Assert.Contains(news.Translate(), _host.World.Find<WindowWarning>()!.warningText!.Value, StringComparison.Ordinal);
            // Closing the window lets the next round look for its own news.
            Press(_host.World.Find<WindowWarning>()!.okButton!.Object);
        }

        _host.Tap("market");
        // Rank and money are separate conditions: the sniper is no longer locked, yet its button
        // stays dead because the credits don't reach.
        Assert.Equal(ItemShopState.Priced, Goods("Sniper").Entity.State);
        Assert.False(Goods("Sniper").buttonBuy!.Interactable);
        Assert.Equal(ItemShopState.Locked, Goods("RocketLauncher").Entity.State);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhoClosesTheGameAtANewRankHearsOfItsGoodsAtTheNextStart()
    {
        // The experience is set without a visit to the battle page, so the news is still untold
        // when the game closes.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Set(100);
        foreach (var isTold in new[] { true, false })
        {
            _host.Restart();
            _host.Run(2);
            // The first start tells it, the second does not. A missing window gives null, which
            // compares as false.
            Assert.Equal(isTold, _host.World.Find<WindowWarning>()?.warningText!.Value.Contains("Sniper".Translate(), StringComparison.Ordinal) == true);
        }
    }

    /// <summary>
    /// Matches the untranslated title, unlike Slots. An unknown name gives null and fails at the
    /// caller.
    /// </summary>
    private ItemShop Goods(string name) => _host.World.FindAll<ItemShop>().Find(item => item.Entity.Title == name)!;

    /// <summary>
    /// The wait gives windows time to open or close before the next step looks for them.
    /// </summary>
    private void Press(SceneObject item)
    {
        _host.Hand.Tap(item);
        _host.Run(0.6);
    }

    private void SignIn()
    {
        _host.Tap("password");
        _host.Hand.Type("paint");
        _host.Tap("go");
    }
}
