/*
 * Kills a playing process twelve times over one folder, and after each kill loads the save to
 * check that gold and ships still balance.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class KillTests
{
    [Fact]
    public void AProcessKilledAtAnyMomentLeavesTheLastCompleteSave()
    {
        var folder = Directory.CreateTempSubdirectory("varnok-killed-").FullName;
        try
        {
            long last = 0;
            for (var i = 0; i < 12; i++)
            {
                // The delay grows from 3 to 263.7 ms, so that the kills hit different moments.
                KilledPlayer.PlayAndKill(folder, TimeSpan.FromMilliseconds(3 + (i * 23.7)));
                using var board = KilledPlayer.Load(folder);
                Assert.Equal((0, 0), KilledPlayer.Lost(board));
                Assert.Empty(board.Player.Host.Errors);
                var ships = board.Unit(1).BuyNumber;
                Assert.True(ships > 0 && ships >= last);
                last = ships;
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
