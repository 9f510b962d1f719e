using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class SameMatchTests
{
    /// <summary>After some ten seconds it matters in which order a leader hears of the people around him.</summary>
    [Fact]
    public void TheSameKeysLeadToTheSameMatch()
    {
        Assert.Equal(Places(), Places());

        static List<System.Numerics.Vector3> Places()
        {
            using var host = new HeadlessHost("arena", seed: 3);
            host.Run(4);
            host.Hand.Tap(host.World.FindByName("play")!);
            host.Hand.Hold(Key.W);
            host.Run(20);
            return [.. host.World.FindAll<PController>().Select(static unit => unit.Transform.Position)];
        }
    }
}
