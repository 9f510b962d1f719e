/*
 * Plays whole matches from the menu on, and checks that the reward is paid, that a table of
 * results does not reach into the next match, and that tags keep clear of the hint and of each
 * other. Each test has its own host, which has run for four seconds and shows the menu. The first
 * leaves the playing to a MadeUpPlayer; the others tap play and move time themselves.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.Runners;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class MatchTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");

    public MatchTests() => _host.Run(4);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AMatchLeadsFromTheMenuToThePaidRewardAndTheNextMatch()
    {
        new MadeUpPlayer(_host, Skill.Hunts).PlayMatch();
        Assert.True(MadeUpPlayer.Shows<HASLOW.WindowResult>(_host.World));
        var own = MadeUpPlayer.Own(_host.World)!;
        Assert.InRange(own.Count, 10, 1500);
        // Read while the group still exists, since the tap on single removes it.
        var reward = own.Reward!.GetAmount(VelmoreBase.Payer!);
        _host.Run(1);
        // Purses were paid when they were found.
        var gold = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;
        var before = gold.Value;

        _host.Hand.Tap(_host.World.FindByName("single")!);
        _host.Run(2);
        Assert.Equal(before + reward, gold.Value);
        Assert.Empty(_host.World.FindAll<PlayerHaslow>());

        MadeUpPlayer.CloseNotices(_host);
        _host.Hand.Tap(_host.World.FindByName("play")!);
        _host.Run(3);
        Assert.Equal(10, _host.World.FindAll<PlayerHaslow>().Count);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Between the end and the table there is time to leave, and to begin anew.</summary>
    [Fact]
    public void WhoLeavesBeforeTheTableDoesNotMeetItInTheNextMatch()
    {
        var manager = _host.World.Find<GameManagerHaslow>()!;
        (manager.timer, var usual) = (2, manager.timer);
        _host.Tap("play");
        // Both loops wait for IsRunning to change, but for 300 steps at most, so a match that does
        // not start or end cannot hang the test.
        for (var i = 0; i < 300 && !manager.IsRunning; i++) _host.Step();
        for (var i = 0; i < 300 && manager.IsRunning; i++) _host.Step();
        // The next match needs its usual length: with 2 seconds it would be over before the check
        // three seconds later.
        manager.timer = usual;
        Pages.Open(Page.Base);
        _host.Step(3);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToBattle);
        _host.Run(3);
        Assert.True(manager.IsRunning);
        Assert.False(MadeUpPlayer.Shows<HASLOW.WindowResult>(_host.World));
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void NoTagStandsBelowTheHintOrOnAnother()
    {
        _host.Tap("play");
        var seen = 0;
        for (var i = 0; i < 60; i++)
        {
            _host.Run(0.1);
            var tags = _host.World.FindAll<ItemContextPlayer>().Where(static tag => !tag.OnScreen).Select(static tag => tag.Rect.AnchoredPosition).ToList();
            var inSight = _host.World.FindAll<ItemContextPlayer>().Where(static tag => tag.OnScreen).Select(static tag => tag.Rect.AnchoredPosition).ToList();
            var hint = _host.World.Find<FirstHints>()!.panel!;
            foreach (var place in tags)
            {
                // Only tags at the edge are judged, against those at the edge and in sight alike.
                // Two tags in sight may come close, as the people they belong to do.
                Assert.DoesNotContain(tags.Concat(inSight), other => other != place && Vector2.Distance(other, place) < 95);
                if (hint.ActiveSelf) Assert.False(place.Y < hint.Rect.AnchoredPosition.Y && MathF.Abs(place.X - 960) < hint.Rect.Size.X / 2, $"{place}");
                seen++;
            }
        }

        // Makes sure that enough places were looked at over the 60 rounds.
        Assert.True(seen > 100);
        Assert.Empty(_host.Errors);
    }
}
