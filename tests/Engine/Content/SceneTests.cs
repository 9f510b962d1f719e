/*
 * Checks how scenes replace each other, at once through Load or over several steps through
 * LoadInBackground. The constructor writes two scenes and a template, and records the path of each
 * loaded scene in _loaded. A background load leaves the present scene in place until the new one
 * is ready, so the tests step the world and look at both the load and the objects.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Content;

public sealed class SceneTests : IDisposable
{
    private readonly ContentFixture _content = new();
    private readonly List<string> _loaded = [];

    public SceneTests()
    {
        _content.Write("common/templates/Boat.xml", "<Node/>");
        _content.Write("game/scenes/First.xml", """<Scene><Node name="a"/><Node name="kept"/></Scene>""");
        _content.Write("game/scenes/maps/Second.xml", """<Scene><Node name="b"><Vessel boat="Boat" flag="#c"/></Node><Node name="c"/></Scene>""");
        _content.World.Scenes.Loaded += _loaded.Add;
    }

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// Loads one scene at once, the next in the background, and then the active one again. The name
    /// "second" has neither its folder nor its capital letter, yet it must lead to maps/Second.
    /// </summary>
    [Fact]
    public void NewSceneReplacesTheOldOneButForWhatSurvives()
    {
        var world = _content.World;
        world.Scenes.Load("First");
        // Marks the object before the change of scene, which is why it heads the list of roots
        // afterwards while 'a' is gone.
        world.FindByName("kept")!.SurviveScenes();
        var loading = world.Scenes.LoadInBackground("second");
        var last = 0f;
        // The limit of ten steps ends the loop if loading never finishes, and the assertion after
        // it then fails on the progress.
        for (var i = 0; i < 10 && !loading.IsDone; i++)
        {
            // Runs while loading is unfinished, so the old scene must still be there before each
            // step.
            Assert.NotNull(world.FindByName("a"));
            world.Step(0.02);
            Assert.True(loading.Progress > last);
            last = loading.Progress;
        }

        Assert.Equal((1f, null), (loading.Progress, loading.Error));
        Assert.Equal(["kept", "b", "c"], world.Roots.Select(static r => r.Name));
        Assert.Equal(("maps/Second", "Second"), (world.Scenes.ActivePath, world.Scenes.ActiveName));
        world.Scenes.Load("maps/Second");
        // The handler receives the full path, whatever name was asked for, and loading the active
        // scene again counts as a load.
        Assert.Equal(["First", "maps/Second", "maps/Second"], _loaded);
    }

    /// <summary>
    /// Both background loads have to end within one step with an error set, and the first scene
    /// must remain as it was.
    /// </summary>
    [Fact]
    public void FaultyOrMissingSceneLeavesThePresentOne()
    {
        var world = _content.World;
        _content.Write("game/scenes/Bad.xml", "<Scene>\n<Nod name='x'/></Scene>");
        world.Scenes.Load("First");
        var missing = world.Scenes.LoadInBackground("none");
        var bad = world.Scenes.LoadInBackground("Bad");
        world.Step(0.02);
        Assert.True(missing.IsDone && bad.IsDone);
        Assert.NotNull(missing.Error);
        Assert.StartsWith("game/scenes/Bad.xml:2:", bad.Error);
        Assert.NotNull(world.FindByName("a"));
    }
}
