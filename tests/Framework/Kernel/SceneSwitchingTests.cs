/*
 * Follows the Scenes service from a load request, or a direct scene load, to the messages it sends
 * and the map it takes as current. The constructor writes two map rows and three scene files, then
 * adds the service and a listener. Requests go in as LoadLevelRequest messages, and the tests read
 * the listener and the host's errors.
 */
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class SceneSwitchingTests : IDisposable
{
    private readonly GameFixture _game = new();
    private readonly Listener _listener = new();
    private readonly Scenes _scenes;

    public SceneSwitchingTests()
    {
        // Bay is the single battle map, which makes the choice for a nameless request predictable.
        // Unknown gets a scene but no row here.
        _game.Write("tables/Entities/Maps/Bay.json", """{"id": 3, "path": "Bay", "isBattle": true}""");
        _game.Write("tables/Entities/Maps/Harbour.json", """{"id": 1, "path": "harbour"}""");
        _game.Write("scenes/Bay.xml", "<Scene/>");
        _game.Write("scenes/Harbour.xml", "<Scene/>");
        _game.Write("scenes/Unknown.xml", "<Scene/>");
        _scenes = _game.Add<Scenes>();
        _scenes.AddSubscriber(_listener);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ARequestInTheBackgroundAnnouncesProgressAndThenTheMap()
    {
        Request("bay", true);
        // A background load advances with the host's steps, so without them LevelLoaded would not
        // come.
        _game.Host.Step(10);

        var messages = _listener.Messages.ToList();
        Assert.Equal(Message.ToBattle, messages[0]);
        Assert.Equal(Message.LevelLoaded, messages[^1]);
        Assert.All(messages[1..^1], static message => Assert.Equal(Message.LevelLoading, message));
        // The last progress report, just before LevelLoaded, has to be a full 1.
        Assert.Equal(1f, _listener.Heard[^2].Parameters.Get<float>());
        Assert.Equal([3, "Bay", true, _scenes.CurrentMap], _listener.Heard[^1].Parameters);
        Assert.True(_scenes.InBattle);
        Assert.Equal("Bay", _game.World.Scenes.ActiveName);
    }

    [Fact]
    public void ARequestWithoutANamePicksAnAvailableBattleMap()
    {
        Request();
        // No step has run, so these messages are sent within the request itself.
        Assert.Equal([Message.ToBattle, Message.LevelLoading, Message.LevelLoading], _listener.Messages);
        Assert.Equal("bay", _listener.Heard[0].Parameters.Get<string>());

        _scenes.Reaction(Message.Cheat, [Cheat.SetMap, 1.7f, ""]);
        Request();
        Request("HARBOUR");
        // Neither failed request announces anything, so the count stays at 3. HARBOUR fails
        // although a row harbour exists, as the requested name is not folded to lower case.
        Assert.Equal(3, _listener.Heard.Count);
        Assert.Equal(["Scene by name '' is not found!", "Scene by name 'HARBOUR' is not found!"], _game.Host.Errors);
    }

    [Fact]
    public void ASceneWithoutAMapIsShownAllTheSame()
    {
        // Loading through the world bypasses the request, and the service must still notice the
        // new scene.
        _game.World.Scenes.Load("Harbour");
        Assert.False(_scenes.InBattle);
        _game.World.Scenes.Load("Unknown");
        Assert.Equal("unknown", _scenes.CurrentMap.Path);
        Assert.Equal(["Unknown is absent in maps, fix it!"], _game.Host.Errors);
        // The map made up for the scene becomes current without joining the list.
        Assert.Null(_scenes.Maps.Find(static map => map.Path == "unknown"));
    }

    private void Request(params object?[] parameters) => _scenes.Reaction(Message.LoadLevelRequest, parameters);
}
