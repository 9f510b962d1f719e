using Xunit;

namespace Varnok.Tests.Records;

public sealed class KillTests
{
    [Fact]
    public void A_process_killed_at_any_moment_leaves_the_last_complete_save()
    {
        var folder = Directory.CreateTempSubdirectory("varnok-killed-").FullName;
        try
        {
            long last = 0;
            for (var i = 0; i < 8; i++)
            {
                KilledPlayer.PlayAndKill(folder, TimeSpan.FromMilliseconds(3 + (i * 11.3)));
                using var player = KilledPlayer.Create(folder);
                var ships = player.Record<DataLong>(ReferenceType.Longs, "ships").Value;
                Assert.Equal(KilledPlayer.Sum, ships + player.Resource("gold").Value);
                Assert.True(ships >= last);
                Assert.Empty(player.Host.Errors);
                last = ships;
            }

            Assert.True(last > 0);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
