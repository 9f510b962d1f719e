/*
 * Starts whole games without a screen and checks that they come up without errors. One test
 * creates the system template in an empty host and asks for the shared services after 30 steps.
 * The other saves a game, writes absurd numbers into its files, restarts and expects it to run on
 * with sane values.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class StartTests
{
    [Fact]
    public void TheServicesThatAllGamesShareStartWithoutAComplaint()
    {
        ContentTypes.Register(typeof(StaticBehaviour).Assembly);
        ContentTypes.Register(typeof(ProfileSarvanes).Assembly);
        using var host = new HeadlessHost();
        Instantiator.Create(new SceneObject("System"), "SystemInstantiator");
        host.Step(30);

        StaticType[] services = [StaticType.Coroutines, StaticType.EventsQueue, StaticType.Pool, StaticType.ResourcesLoader, StaticType.SceneManager];
        Assert.All(services, static service => Assert.True(ExtensionsBase.Exists(service)));
        Assert.Empty(host.Errors);
    }

    /// <summary>Numbers of a damaged file that say how often something is done.</summary>
    [Fact]
    public void AMillionLanesOrGoldenBoxesKeepNobodyOut()
    {
        using var game = new Game().Enter();
        // The value of 1 puts the text "value": 1.0 into the file, and saving at once makes it
        // readable below.
        Game.Resource("resources.goldBoxes").Set(1);
        VelmoreBase.Profile!.SaveImmediate();
        foreach (var (file, from, to) in new[] { ("slots", "\"spawns\": 2", "\"spawns\": 4000000000"), ("resources", "\"value\": 1.0", "\"value\": 1e300") })
        {
            var text = game.World.Files.Read($"player/{file}.json")!;
            // Without this check a changed file format would make Replace do nothing, and the test
            // would pass on healthy files.
            Assert.Contains(from, text);
            // The ".good" copy gets the same damage, so no intact one is left to load. 4000000000
            // is also more than an int can hold.
            foreach (var copy in new[] { "", ".good" }) game.World.Files.Write($"player/{file}.json{copy}", text.Replace(from, to));
        }

        game.Restart();
        game.Enter();
        game.Host.Run(2);
        // The huge number must come back as 10 lanes, neither as written nor as the earlier 2.
        Assert.Equal(10, game.Slots.Spawns);
        Assert.Empty(game.Host.Errors);
    }
}
