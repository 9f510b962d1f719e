/*
 * Starts kinds of match by their name and checks the crowds they begin with, what a giant may do,
 * where tags stand, and how a rival comes to hunt the player. Play makes the manager choose the
 * wanted day and then taps play; Challenger builds on it and runs the match until a rival is
 * greedy. Groups are looked up through the manager of the running world, and since the crowds move
 * by themselves, many checks use bounds or wait second by second.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

/// <summary>Kinds of match, and who is after whom.</summary>
public sealed class DayTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");

    private GameManagerHaslow Manager => _host.World.Find<GameManagerHaslow>()!;

    /// <summary>
    /// Throws while there is no group of the player, so it is of use only once a match has begun.
    /// </summary>
    private PlayerHaslow Own => Manager.Groups.First(static group => group.IsMine);

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The number of rivals is exact, while both crowd sizes are lower bounds, because the match
    /// runs for five seconds before they are read.
    /// </summary>
    [Theory]
    [InlineData("day_giant", 7, 2, 100)]
    [InlineData("day_catch", 9, 17, 16)]
    [InlineData("day_robbers", 9, 27, 51)]
    [InlineData("day_hunted", 7, 87, 61)]
    [InlineData("day_duel", 1, 42, 41)]
    public void EachKindOfMatchBeginsWithItsOwnCrowds(string name, int rivals, int own, int largest)
    {
        Play(name);
        _host.Run(5);
        var others = Manager.Groups.Where(static group => !group.IsMine).ToList();
        Assert.Equal(rivals, others.Count);
        Assert.True(Own.Count >= own, $"{Own.Count} people of the player");
        Assert.True(others.Max(static group => group.Count) >= largest, $"{others.Max(static group => group.Count)} people of the strongest rival");
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void AGiantOnlyRobsAndIsNoMoreOneOnceSomebodyIsLarger()
    {
        Play("day_hunted");
        _host.Run(4);
        var before = Own.Count;
        // Ten free people appear right beside the giant, and his count must not change.
        _host.World.Find<AIDispatcherSingle>()!.SpawnBots(Own.Transform.Position + new Vector3(3, 0, 0), 10);
        _host.Run(1);
        Assert.True(Own.IsGiant);
        Assert.Equal(before, Own.Count);

        var rival = Manager.Groups.First(static group => !group.IsMine);
        _host.World.Find<AIDispatcherSingle>()!.SpawnBots(rival.Transform.Position, 60);
        _host.Run(3);
        Assert.False(Own.IsGiant);
    }

    [Fact]
    public void ASmallerCrowdThatCanRobTheGiantIsRedAndNoPrey()
    {
        Play("day_hunted");
        _host.Run(4);
        // With 87 people of the player this finds a rival of at most 69, who could take nobody
        // from him by size alone.
        var rival = Manager.Groups.First(group => !group.IsMine && group.Count < Own.Count * 0.8f);
        var tag = _host.World.FindAll<ItemContextPlayer>(includeInactive: true).First(item => item.Object.Name == rival.Object.Name);
        // A shield would make SetMine refuse, whatever the giant's rule says.
        rival.Shield = Own.Shield = false;
        Assert.True(tag.rim!.Color.R > tag.rim.Color.G);
        Assert.True(tag is { IsPrey: false, IsAfterPlayer: true });
        Assert.NotNull(rival.Recruiter!.SetMine(Own.Followers[0].ColliderInfo as ColliderInfoHaslow, attack: true));

        // The sizes stay as they are; losing the giant's mark alone has to turn the rim from red
        // to green.
        Own.SetGiant(false);
        _host.Run(0.1);
        Assert.True(tag.rim.Color.G > tag.rim.Color.R);
    }

    [Fact]
    public void NoTagStandsBelowTheHint()
    {
        Play("day_robbers");
        var seen = 0;
        for (var i = 0; i < 60; i++)
        {
            _host.Run(0.1);
            if (_host.World.Find<FirstHints>()?.panel is not { ActiveSelf: true, Rect: var hint }) continue;
            foreach (var tag in _host.World.FindAll<ItemContextPlayer>().Where(item => item.Object.ActiveInHierarchy && item.nick!.Value != Own.Nick))
            {
                var place = tag.Rect.AnchoredPosition;
                seen++;
                // A tag is below the hint when it stands lower and is nearer to 960, the hint's
                // middle, than half the hint's width.
                Assert.False(place.Y < hint.AnchoredPosition.Y && MathF.Abs(place.X - 960) < hint.Rect.Size.X / 2, $"{tag.Object.Name} at {place}, the hint at {hint.AnchoredPosition}");
            }
        }

        // Without this the test would also pass if the hint or the tags never showed.
        Assert.True(seen > 0);
    }

    [Fact]
    public void ARivalOutgrowsWhoLeadsAndComesForHim()
    {
        var hunter = Challenger("day_evening");
        for (var seconds = 0; seconds < 30 && !hunter.IsHunter; seconds++) _host.Run(1);
        Assert.True(hunter.IsHunter && hunter.Count > Own.Count, $"{hunter.Count} are after {Own.Count}");
        var way = Vector3.Distance(hunter.Transform.Position, Own.Transform.Position);
        _host.Run(4);
        Assert.True(Vector3.Distance(hunter.Transform.Position, Own.Transform.Position) < way);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhereNobodyIsFreeARivalGrowsByWhatOthersLose()
    {
        var hunter = Challenger("day_robbers");
        for (var seconds = 0; seconds < 20 && !hunter.IsHunter; seconds++)
        {
            // Where nobody is free, one group wins what another loses, so the sum may hardly grow.
            // The 20 leaves room for two leaders taken within the second.
            var (before, all) = (hunter.Count, Manager.Groups.Sum(static group => group.Count));
            _host.Run(1);
            Assert.True(hunter.Count <= before + 8, $"from {before} to {hunter.Count} in a second");
            // A leader who is taken brings ten people.
            Assert.True(Manager.Groups.Sum(static group => group.Count) <= all + 20);
        }

        Assert.Empty(_host.Errors);
    }

    /// <summary>The player leads, and the strongest rival wants to outgrow him.</summary>
    private PlayerHaslow Challenger(string day)
    {
        Play(day);
        _host.Run(3);
        // Gives up after 60 seconds; First below then throws, as nobody is greedy.
        for (var seconds = 0; seconds < 60 && !Manager.Groups.Any(static group => group.IsGreedy); seconds++)
        {
            // Keeps the player ahead and at 26 people or more. With 20 against 30 he gets 30 + 3 -
            // 20 = 13 people at his feet, enough for 33; when the sum is smaller than 4, he gets
            // 4.
            if (Manager.Groups.Where(static group => !group.IsMine).Max(static group => group.Count) is var rivals && (Own.Count <= rivals || Own.Count < 26))
                _host.World.Find<AIDispatcherSingle>()!.SpawnBots(Own.Transform.Position, Math.Max(4, rivals + 3 - Own.Count));
            _host.Run(1);
        }

        return Manager.Groups.First(static group => group.IsGreedy);
    }

    private void Play(string name)
    {
        _host.Run(4);
        // The number of matches played selects the day: the special days follow the usual ones, in
        // the order of the list. An unknown name gives -1 and fails at the check before play is
        // tapped.
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.matches")!.Set(Manager.usualDays + Manager.days.FindIndex(day => day.name == name));
        Pages.Open(Page.Base);
        _host.Run(0.2);
        Assert.Equal(name, Manager.Day!.name);
        _host.Tap("play");
    }
}
