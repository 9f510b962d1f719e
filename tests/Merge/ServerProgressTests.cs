/*
 * Compares a server's copy of the progress with the local one: the copy wins with 111 gold against
 * 100 but not with 110, and one more gem wins even with half the gold.
 */
using Xunit;

namespace Varnok.Tests;

public sealed class ServerProgressTests
{
    [Theory]
    [InlineData(100, 0, false)]
    [InlineData(110, 0, false)]
    [InlineData(111, 0, true)]
    [InlineData(50, 0, false)]
    [InlineData(50, 1, true)]
    public void AServersCopyIsBetterWhenItHasMore(double gold, double moreGems, bool better)
    {
        using var game = new Game().Enter();
        var gems = Game.Resource("resources.gems");
        game.Gold = gold;
        gems.Increment(moreGems);
        var copy = new Dictionary<string, object?>
        {
            ["units"] = game.Units.Serialize(),
            ["resources"] = ExtensionsBase.GetDatas<DataResources>(ReferenceType.Resources)!.Serialize(),
        };
        // The copy was serialized with the case's values; now the local game goes back to its own
        // gems and 100 gold.
        gems.Increment(-moreGems);
        game.Gold = 100;
        Assert.Equal(better, ServerProgressComparerBase.Create(ProjectName.Dovecrest)!.Compare(copy));
    }
}
