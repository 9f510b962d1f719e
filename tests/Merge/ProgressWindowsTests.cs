/*
 * Opens the windows of progress in a running game, acts on them with the pointer and keys, and
 * compares what they show with the records. The constructor enters the game and closes the gift,
 * so each test starts from a clear screen. Most tests set a record directly to just before or
 * after a turning point, open a page and then tap. Window finds a window even when it is closed,
 * so whether it can be seen is checked apart, through OnScreen.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>New ships and ranks, quests, the career and what congratulates, used in the running game.</summary>
public sealed class ProgressWindowsTests : IDisposable
{
    private readonly Game _game = new();

    public ProgressWindowsTests()
    {
        _game.Enter();
        // The gift of the day opens by itself.
        _game.Host.Run(1);
        _game.Close();
    }

    public void Dispose()
    {
        _game.Dispose();
        // Read after the game is closed, so errors from closing it count as well.
        Assert.Empty(_game.Host.Errors);
    }

    private static double Gems => Game.Resource("resources.gems").Value;

    [Fact]
    public void MergeBringsTheNewRankAndThenTheNewShip()
    {
        // Made before the merge, so the badge has to follow the new rank by itself.
        var badge = MakeBadge();
        // Leaves the player short of the second rank, which the experience from the merge then
        // brings.
        Game.Resource("resources.experience").Set(7);
        _game.Place(4, 4);
        _game.Drag(_game.Cell(0), _game.Cell(1));
        _game.Host.Run(2);
        var rank = Window<WindowLevelUpSarvane>();
        Assert.Equal(("2", "2"), (rank.txtUserLevel!.Value, badge.userLevelText!.Value));
        Assert.Contains("50", Texts(rank));

        _game.Tap("great");
        _game.Host.Run(2);
        // The two windows come one after the other: the ship is shown only after the rank has been
        // closed.
        Assert.False(rank.OnScreen);
        var ship = Window<WindowNewResearchSarvane>();
        // Two ships of level 4 give ship 5, and the window hints at ship 6 with its hidden
        // picture.
        Assert.Equal(("units.ship005.name".Translate(), "units/ship005", "units/ship006_hidden"),
            (ship.txtNewUnitName!.Value, ship.imgNewUnitIcon!.Sprite!.Path, ship.imgNexUnitHiddenIcon!.Sprite!.Path));
        Assert.Contains("39/sec", Texts(ship));
        _game.Tap("great");
        Assert.False(ship.OnScreen);
    }

    [Fact]
    public void QuestPaysOnceHoweverOftenItsButtonIsTapped()
    {
        var quest = ExtensionsBase.GetData<DataQuest>(ReferenceType.Quests, "quests.merges")!;
        // One short of the goal of 25, so there is progress to show but nothing to claim yet.
        quest.SetAmount(24);
        _game.Open(Page.Quests);
        // The spaces around the number keep goals such as 125 or 250 from matching, and Single
        // fails if two rows fit.
        var row = Window<WindowQuestsSarvane>().Object.GetComponentsInChildren<ItemQuestSarvanes>().Single(item => item.txtDescription!.Value.Contains(" 25 "));
        Assert.Equal("24/25", row.txtProgress!.Value);
        Assert.False(row.btnClaim!.Object.ActiveSelf);

        // More than the goal is recorded, yet the row must stop at 25/25.
        quest.SetAmount(37);
        quest.SetState(QuestState.Completed);
        Assert.Equal("25/25", row.txtProgress.Value);
        var before = Gems;
        _game.Host.Hand.Tap(row.btnClaim.Object);
        // The claim comes three times: by a tap, by a press right after it, and by the handler
        // itself a little later. Only the first may pay the 2 gems.
        row.btnClaim.Press();
        _game.Host.Run(0.3);
        row.OnClaimClick();
        Assert.Equal(before + 2, Gems);
        Assert.Equal("2", Window<WindowIPriceCongratulateSarvane>().txtUpgradeDescription!.Value);

        _game.Tap("great");
        Assert.True(Window<WindowQuestsSarvane>().OnScreen);
        // The surplus is not lost: the 37 merges count on towards the next goal of 60.
        Assert.Equal("37/60", row.txtProgress.Value);
    }

    [Fact]
    public void FinishedQuestStandsFirst()
    {
        // The last achievement is taken, so it can only stand first if the window sorts finished
        // quests to the front.
        var quest = ExtensionsBase.GetDatas<DataQuests>(ReferenceType.Quests)!.Items.OfType<DataQuest>().Last(static quest => quest.Reference?.section == QuestSection.Achievements);
        quest.SetState(QuestState.Completed);
        _game.Open(Page.Quests);
        var rows = Window<WindowQuestsSarvane>().ctrAchievmentsPlacer!.Object.GetComponentsInChildren<ItemQuestSarvanes>().ToList();
        Assert.Equal(0, rows.FindIndex(static row => row.btnClaim!.Object.ActiveSelf));
        Assert.StartsWith("0/", rows[1].txtProgress!.Value);
    }

    [Fact]
    public void QuestsOfTheDayGoWhenAllAreTaken()
    {
        _game.Open(Page.Quests);
        var daily = Window<WindowQuestsSarvane>().objDailyContainer!;
        Assert.True(daily.ActiveSelf);
        // The records change while the window is open, so it has to hide the container without
        // being opened again.
        foreach (var id in new[] { "quests.daily.merges", "quests.daily.ads" }) ExtensionsBase.GetData<DataQuest>(ReferenceType.Quests, id)!.SetState(QuestState.Collected);
        Assert.False(daily.ActiveSelf);
    }

    [Fact]
    public void PlayerChangesTheName()
    {
        var name = ExtensionsBase.GetData<DataString>(ReferenceType.Strings, "strings.login")!;
        var badge = MakeBadge();
        _game.Open(Page.Career);
        _game.Tap("edit");
        var editor = Window<WindowEditUsernameSarvane>();
        Assert.False(editor.continueButton!.Interactable);
        Assert.Equal(badge.userName!.Value, editor.inputField!.Value);

        // The same name with spaces around it is no change, so the button stays off. Typing
        // replaces the name that stood there when the editor opened.
        _game.Host.Hand.Type($"  {name.Value} ");
        Assert.False(editor.continueButton.Interactable);
        // Text has been typed by now, so it must be selected for the next name to replace it.
        _game.Host.Hand.Press(Key.A, Key.LeftControl);
        _game.Host.Hand.Type("  Anne Bonny ");
        _game.Tap("keep");
        Assert.Equal("Anne Bonny", name.Value);
        Assert.Equal("Anne Bonny", Window<WindowCareerSarvane>().txtUserName!.Value);
        Assert.Equal("Anne Bonny", badge.userName!.Value);

        _game.Tap("edit");
        _game.Host.Hand.Type("Mary");
        // Enter keeps the name and closes the editor, with no tap on the button.
        _game.Host.Hand.Press(Key.Enter);
        Assert.Equal("Mary", name.Value);
        Assert.False(editor.OnScreen);

        _game.Tap("edit");
        _game.Host.Hand.Press(Key.Escape);
        Assert.False(editor.OnScreen);
    }

    [Fact]
    public void CareerRemovesAdvertisementsOnceAndCopiesTheId()
    {
        var offer = ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, "olvantis.dovecrest.purchases.adsremove")!;
        _game.Open(Page.Career);
        _game.Tap("tabAccount");
        _game.Tap("copy");
        Assert.Equal(ExtensionsBase.GetData<DataString>(ReferenceType.Strings, "strings.playerId")!.Value, _game.World.Input.Clipboard);

        var career = Window<WindowCareerSarvane>();
        _game.Tap("removeAds");
        // A second call right after the purchase must not buy again: the count stays at 1.
        career.OnRemoveADS();
        Assert.Equal((1L, false), (offer.Count, career.removeADSplace!.ActiveSelf));

        _game.Close();
        _game.Open(Page.Career);
        // The window opens on the statistics again, not on the account tab used last.
        Assert.True(career.statsToggle!.IsOn);

        // With its own purchase taken back, the other one alone must also hide the offer.
        offer.Count = 0;
        ExtensionsBase.GetData<DataPurchase>(ReferenceType.Purchases, career.dataPurchaseVIPId)!.Count = 1;
        _game.Tap("tabAccount");
        Assert.False(career.removeADSplace.ActiveSelf);
    }

    /// <summary>
    /// The level counts the grades already won, and a grade that is completed or collected adds one
    /// more: level 4 lights 4 awards when started and 5 when completed.
    /// </summary>
    [Theory]
    [InlineData("quests/rating", 0, QuestState.Started, 0)]
    [InlineData("quests/rating", 4, QuestState.Started, 4)]
    [InlineData("quests/rating", 4, QuestState.Completed, 5)]
    [InlineData("quests/rating", 9, QuestState.Collected, 10)]
    public void AwardsShineOnceTheyAreWon(string bright, int grade, QuestState state, int won)
    {
        var quest = ExtensionsBase.GetData<DataQuest>(ReferenceType.Quests, "quests.rating001")!;
        (quest.Level, quest.State) = (grade, state);
        _game.Open(Page.Career);
        _game.Tap("tabGlory");
        var awards = Window<WindowCareerSarvane>().Object.GetComponentsInChildren<ItemAwardSarvanes>();
        Assert.Equal((10, won), (awards.Count, awards.Count(award => award.icon!.Sprite!.Path == bright)));
    }

    [Theory]
    [InlineData(Page.BoostShop, Page.BoostShop)]
    [InlineData(Page.Career, Page.Base)]
    public void CongratulationLeadsBackWhereItMay(Page from, Page to)
    {
        var reward = new ReferenceRewardUniversal(ReferenceType.Units, "units.ship003", 2);
        _game.Open(Page.Congratulation, from, reward);
        Assert.Equal("units/ship003", Window<WindowIPriceCongratulateSarvane>().imgUpgradeIcon!.Sprite!.Path);
        // Forgets the messages from opening the page, so that only those after the tap are
        // searched.
        _game.Ear.Heard.Clear();
        _game.Tap("great");
        // The last page asked for is checked, not the page shown in the end. Base is exchanged for
        // the page the reward came from, so the rows expect BoostShop and Career.
        Assert.Equal(to == Page.Base ? from : to, _game.Ear.Heard.Last(static heard => heard.Message == Message.SetPage).Parameters.Get<Page>());
    }

    /// <summary>
    /// A time of 0 falls back to 3 seconds, while 8 is used as given. The window must still be
    /// there one second before the end and gone at the end.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(8, 8)]
    public void NewsOfAFeatureLeavesByItself(int asked, int seconds)
    {
        _game.Open(Page.CongratulationFeature, "icons/gift", "quests_title", asked);
        var window = Window<WindowNewDepartmentCongratulateSarvane>();
        Assert.Equal("Quests", window.txtUpgradeDescription!.Value);
        _game.Host.Run(seconds - 1);
        Assert.True(window.OnScreen);
        _game.Host.Run(1);
        Assert.False(window.OnScreen);
    }

    [Fact]
    public void ShipIsChangedForGemsOnlyWhenTheyAreThere()
    {
        _game.Place(6);
        // The change costs 3 gems: with 2 nothing happens, with 5 the ship rises to level 7 and 2
        // gems are left.
        Game.Resource("resources.gems").Set(2);
        _game.Open(Page.UnitFreeUpgrade, Page.Base, _game.Slot(0));
        _game.Tap("pay");
        Assert.Equal((6L, 2d), (_game.Levels[0], Gems));

        Game.Resource("resources.gems").Set(5);
        _game.Tap("pay");
        Assert.Equal((7L, 2d), (_game.Levels[0], Gems));
        Assert.Equal("units/ship007", Window<WindowUnitFreeUpgradeWowSarvane>().imgNewUnitIcon!.Sprite!.Path);
    }

    [Theory]
    [InlineData(true, 7, Page.UnitFreeUpgradeWow)]
    [InlineData(false, 6, Page.UnitFreeUpgrade)]
    public void ShipIsChangedWhenTheFilmWasWatchedToItsEnd(bool watched, long level, Page page)
    {
        _game.Place(6);
        _game.Open(Page.UnitFreeUpgrade, Page.Base, _game.Slot(0));
        _game.Tap("watch");
        _game.Host.Run(1);
        var card = _game.World.Find<AdsCard>()!;
        // Closed after one second, the film counts as broken off, so the ship keeps level 6 and
        // the offer stays open.
        if (!watched) card.Close();
        _game.Host.Run(4);
        Assert.Equal((level, page), (_game.Levels[0], VelmoreBase.UI!.CurrentPage));
    }

    private static IEnumerable<string> Texts(Component window) => window.Object.GetComponentsInChildren<Text>().Select(static text => text.Value);

    /// <summary>
    /// Closed windows are found too, so a test can ask whether one has left the screen.
    /// </summary>
    private T Window<T>() where T : Window => _game.World.Find<T>(includeInactive: true)!;

    private ItemExperienceSarvanes MakeBadge()
    {
        var badge = UIItemType.ItemExperience.Create<ItemExperienceSarvanes>(VelmoreBase.UI!.Root)!;
        // Two steps let the new badge start and fill in its texts before a test reads them.
        _game.Host.Step(2);
        return badge;
    }
}
