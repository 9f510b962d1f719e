using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>A child that taps and drags anything and pulls the plug. Run it with other seeds after a change to board, windows or saves.</summary>
public sealed class RestlessTests
{
    [Theory]
    [InlineData(2)]
    public void NothingThatAChildDoesBreaksTheGame(int seed)
    {
        using var host = new HeadlessHost("epoch", seed);
        var random = new Random(seed);
        host.Run(1);
        host.Hand.Tap(host.World.FindByName("agree")!);
        for (var i = 1; i <= 600; i++)
        {
            var buttons = host.World.FindAll<Button>().Where(static button => button is { IsUsable: true, Object.ActiveInHierarchy: true }).ToArray();
            if (i % 150 == 0) host.Restart(TimeSpan.FromMinutes(random.Next(600)));
            else if (random.Next(20) == 0) host.Hand.Press(Key.Escape);
            else if (random.Next(3) == 0 || buttons.Length == 0) host.Hand.Drag(Anywhere(), Anywhere());
            else host.Hand.Tap(buttons[random.Next(buttons.Length)].Object);
            host.Run(random.NextDouble() * 0.7);
        }

        // Whoever takes over can play on.
        new Visitor(host).Play(90);
        Assert.True(Visitor.Units.MaxLevel > 2);
        Assert.Empty(host.Errors);

        Vector2 Anywhere() => new(random.Next(1920), random.Next(1080));
    }
}
