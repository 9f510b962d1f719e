/*
 * Sends the tables of maps and weapons through Serialize and Deserealize and checks that the
 * set-up and the player's choice survive.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Match;

public sealed class TablesTests
{
    [Fact]
    public void TablesComeBackFromTheirMapsWithThePlayersChoice()
    {
        using var host = new HeadlessHost();
        var maps = new ReferenceScenes();
        maps.items.Add(new ReferenceScene { id = "bay", path = "Bay", themes = [MapTheme.Military], mapType = MapType.Battle, isBattle = true });
        maps.items[0].IsAvailable = false;

        var stored = JsonHelper.FromJSON(JsonHelper.ToJSON(maps.Serialize()));
        // Changed after storing, so reading back must overwrite the map that is already there and
        // not add a second one. The empty copy below must create it instead.
        maps.items[0].mapType = MapType.Hangar;
        maps.Deserealize(stored);
        var copy = new ReferenceScenes();
        copy.Deserealize(stored);
        foreach (var map in new[] { Assert.Single(maps.items), Assert.Single(copy.items) })
        {
            // The location "iHarbour" is not set above; the table has to find it for this map by
            // itself.
            Assert.Equal((ReferenceType.Scenes, "Bay", MapType.Battle, true, "iHarbour"), (map.Type, map.Path, map.MapType, map.IsBattle, map.Location));
            Assert.Equal([MapTheme.Military], map.Themes);
            Assert.False(map.IsAvailable);
        }

        // A weapon has a number beside its id, too.
        var weapons = new ReferenceWeapons();
        weapons.Deserealize(new ReferenceWeapons { items = [new ReferenceWeapon { id = "bow" }] }.Serialize());
        Assert.Equal("bow", Assert.Single(weapons.items).Id);
        Assert.Empty(host.Errors);
    }
}
