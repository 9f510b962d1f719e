using Varnok.Engine;
using Varnok.LORRISH;
using Xunit;

namespace Varnok.Tests;

/// <summary>A player's files may hold crops, beds and tasks that only another version of the game knows.</summary>
public sealed class ForeignRecordsTests : IDisposable
{
    private readonly string _profile = Directory.CreateTempSubdirectory("crops-").FullName;

    public void Dispose() => Directory.Delete(_profile, true);

    [Fact]
    public void TheyLeaveTheGardenWhole()
    {
        var player = Directory.CreateDirectory(Path.Combine(_profile, "player")).FullName;
        foreach (var name in new[] { "slots", "plants", "quests", "permanentBonuses", "silos" })
            File.WriteAllText(Path.Combine(player, name + ".json"), """{ "items": [{ "id": "900", "refId": "gone" }, { "id": "901", "refId": "slot.0", "plantId": "gone" }] }""");

        using var host = new HeadlessHost("crops", profile: _profile);
        host.Run(5);
        Assert.Equal(9, DataLorrish.Current.Slots.Plots.Count());
        Assert.Empty(DataLorrish.Current.Slots.Planted);
        foreach (var page in new[] { Page.Shop, Page.Crops, Page.Quests, Page.Silo, Page.Base })
        {
            Pages.Open(page);
            host.Run(1);
        }

        Assert.All(host.Errors, static error => Assert.EndsWith("was not found!", error));
    }
}
