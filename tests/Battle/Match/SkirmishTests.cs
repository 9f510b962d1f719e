using Varnok.Engine;
using Varnok.UI;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Match;

public sealed class SkirmishTests
{
    [Fact]
    public void WhoKnocksSomebodyOutIsPaidOnceAndReadsIt()
    {
        using var range = OpenSkirmish();
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (3, 3);
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        while (rules.Phase != GamePhase.Game) range.Step();
        var profile = ExtensionsBase.Instance<IProfile>(StaticType.Profile)!;
        var before = profile.Credits;
        var units = range.World.FindAll<LocalSync>();
        var (own, other) = (units.First(static unit => unit.IsMine), units.First(unit => unit.Team == 1));
        other.GetComponent<HitPointsSystem>()!.Damage(own.ViewID, ColliderType.Body, 100);
        while (rules.Phase != GamePhase.Result) range.Step();
        range.Run(1);

        var paid = profile.Credits - before;
        Assert.True(paid > 0);
        var lines = range.World.Find<RANGE.MatchNews>()!.values!.Value.Split('\n');
        Assert.Equal(("1", "1", "100", paid), (lines[0], lines[1], lines[2], int.Parse(lines[4].Replace(" ", "", StringComparison.Ordinal), System.Globalization.CultureInfo.InvariantCulture)));
        Assert.Empty(range.Errors);
    }

    [Fact]
    public void AMatchCanBePlayedAgain()
    {
        using var range = OpenSkirmish();
        var rules = ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Processor!;
        (rules.waitTime, rules.gameTime) = (1, 4);
        for (var i = 0; i < 2; i++)
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
            range.Run(1);
            Assert.True(VelmoreBase.GameManager!.Current is { IsMine: true }, $"visit {i}: nobody to play with");
            range.Run(25);
            Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
            Assert.Empty(range.World.FindAll<LocalSync>());
        }

        Assert.Empty(range.Errors);
    }

    [Fact]
    public void PaintFillsAnEmptyWeaponAndTheDisplayTellsIt()
    {
        using var range = OpenSkirmish();
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        range.Run(1);
        var unit = VelmoreBase.GameManager!.Current!;
        var shots = unit.WeaponSwitcher!.CurrentWeapon!.SettingsContainer;
        foreach (var name in new[] { SettingName.Cage, SettingName.Ammunition }) shots.GetSetting(name).current = 0;
        unit.Transform.Position = range.World.FindAll<PickUpBonus>().First(static bonus => bonus.Object.Name == "Paint").Transform.Position;
        range.Run(0.5);

        Assert.Equal("12/72", range.World.Find<Ammunition>()!.shells!.Value);
    }

    [Fact]
    public void WhoLeavesForTheBayFindsAShipThere()
    {
        using var range = OpenSkirmish();
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, Page.Battle);
        range.Run(3);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, "bay", true);
        range.Run(2);

        Assert.Single(range.World.FindByName("UnitPoint")!.Children);
        Assert.Empty(range.World.FindAll<LocalSync>());
        Assert.Empty(range.Errors);
    }

    private static HeadlessHost OpenSkirmish()
    {
        var range = new HeadlessHost("range");
        range.Run(2);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, "skirmish", true);
        range.Run(2);
        return range;
    }
}
