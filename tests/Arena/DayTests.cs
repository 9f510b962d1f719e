using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>Kinds of match, and who is after whom.</summary>
public sealed class DayTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");

    private GameManagerHaslow Manager => _host.World.Find<GameManagerHaslow>()!;

    private PlayerHaslow Own => Manager.Groups.First(static group => group.IsMine);

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("day_giant", 7, 2, 100)]
    [InlineData("day_catch", 9, 17, 16)]
    [InlineData("day_robbers", 9, 27, 51)]
    [InlineData("day_hunted", 7, 82, 61)]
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
    public void ARivalComesForWhoLeads()
    {
        Play("day_evening");
        _host.Run(3);
        _host.World.Find<AIDispatcherSingle>()!.SpawnBots(Own.Transform.Position, 60);
        for (var seconds = 0; seconds < 60 && !Manager.Groups.Any(static group => group.IsHunter); seconds++) _host.Run(1);
        var hunter = Manager.Groups.First(static group => group.IsHunter);
        _host.Run(1);
        Assert.True(hunter.Count > Own.Count, $"{hunter.Count} are after {Own.Count}");
        var way = Vector3.Distance(hunter.Transform.Position, Own.Transform.Position);
        _host.Run(4);
        Assert.True(Vector3.Distance(hunter.Transform.Position, Own.Transform.Position) < way);
        Assert.Empty(_host.Errors);
    }

    private void Play(string name)
    {
        _host.Run(4);
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.matches")!.Set(Manager.usualDays + Manager.days.FindIndex(day => day.name == name));
        Pages.Open(Page.Base);
        _host.Run(0.2);
        Assert.Equal(name, Manager.Day!.name);
        _host.Tap("play");
    }
}
