/*
 * Checks what makes, reuses and times objects in a running scene: hosted coroutines, folders of
 * templates, returning effects, the object pool, numbered ways and coloured log lines. Each test
 * builds the components it needs in a fixture of its own and steps or runs the host, because much
 * of this work happens only as frames pass. Effects that come back are recorded by EffectsStandIn,
 * and log lines are read from the fixture.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class CreationTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Starting a routine replaces the one its owner already has: "second" ousts "first", while
    /// "other" survives because it runs under a different owner, the list itself. Stopping twice is
    /// allowed.
    /// </summary>
    [Fact]
    public void AnOwnerHasOneHostedRoutine()
    {
        var done = new List<string>();
        var host = _game.Add<Coroutines>();
        host.StartStaticCoroutine(this, Steps("first"));
        host.StartStaticCoroutine(done, Steps("other"));
        host.StartStaticCoroutine(this, Steps("second"));
        _game.Host.Step(3);
        Assert.Equal(["other", "second"], done);

        host.StartStaticCoroutine(this, Steps("stopped"));
        host.StopStaticCoroutine(this);
        host.StopStaticCoroutine(this);
        _game.Host.Step(3);
        Assert.Equal(2, done.Count);

        IEnumerator Steps(string name)
        {
            // The pause leaves time to replace or stop the routine before it adds its name.
            yield return null;
            done.Add(name);
        }
    }

    [Fact]
    public void AFolderOfTemplatesIsMadeButForTheFaultyOne()
    {
        // Four files, two results: Bad cannot be read, and There is left out because an object of
        // that name already exists and check is on.
        _game.Write("templates/System/Bad.xml", "<Node><Nonsense/></Node>");
        _game.Write("templates/System/Pool.xml", """<Node name="Pool"><PoolManager/></Node>""");
        _game.Write("templates/System/Sea.xml", """<Node name="Sea"/>""");
        _game.Write("templates/System/There.xml", """<Node name="There"/>""");
        _ = new SceneObject("There");
        var root = new SceneObject("root");
        var instantiator = Instantiator.Create(root, "System");
        // Can still be set after Create, since no template is made before the next frame.
        instantiator.check = true;
        Assert.Empty(root.Children);
        _game.Host.Step();

        Assert.Equal(["Pool", "Sea"], root.Children.Select(static child => child.Name));
        // There is one place for each file, in the order of the names Bad, Pool, Sea, There; what
        // was not made leaves a null there.
        Assert.Equal([false, true, true, false], instantiator.Instantiated.Select(static item => item != null));
        Assert.Contains("Bad.xml", Assert.Single(_game.Host.Errors));

        // Takes away the made objects and the Instantiator itself. With the Pool object its static
        // registration goes too.
        instantiator.DestroyAll();
        _game.Host.Step();
        Assert.Empty(root.Children);
        Assert.Null(root.GetComponent<Instantiator>());
        Assert.False(ExtensionsBase.Exists(StaticType.Pool));
    }

    [Fact]
    public void AnEffectGoesBackAfterItsTimeAlthoughItIsHidden()
    {
        _game.Add<Coroutines>();
        var effects = _game.Add<EffectsStandIn>();
        var effect = _game.Add<ParticleEffect>();
        // The time is 1 second, and each run below lasts 0.7. Hiding and showing the effect starts
        // the count anew, so after 1.4 seconds in all nothing has come back. The last run brings
        // the new count to 1.4, and the effect returns though it is hidden by then.
        effect.Object.AddComponent<PutIntoPullByTimer>(item => (item.id, item.timer, item.particleSystem) = (4, 1, effect));
        _game.Host.Run(0.7);
        effect.Object.SetActive(false);
        effect.Object.SetActive(true);
        _game.Host.Run(0.7);
        Assert.Empty(effects.Returned);
        effect.Object.SetActive(false);
        _game.Host.Run(0.7);
        Assert.Equal([(4, effect)], effects.Returned);
    }

    /// <summary>
    /// Objects leave the pool in the order they came in. "a" is destroyed while it waits and is
    /// passed over, so "b" comes first and is shown again, then "c". With the pool empty, the last
    /// call makes a new object from the template "Point".
    /// </summary>
    [Fact]
    public void ThePoolHandsOutTheOldestThatStillExists()
    {
        _game.Write("templates/Point.xml", """<Node name="Point"><Waypoint/></Node>""");
        _game.Add<ResourcesLoader>();
        var pool = _game.Add<PoolManager>();
        var points = new[] { _game.Add<Waypoint>("a"), _game.Add<Waypoint>("b"), _game.Add<Waypoint>("c") };
        foreach (var point in points) pool.PutIntoPool("point", point);
        Assert.DoesNotContain(points, static point => point.Object.ActiveSelf);

        points[0].Object.Destroy();
        Assert.Same(points[1], pool.Get<Waypoint>("point"));
        Assert.True(points[1].Object.ActiveSelf);
        Assert.Same(points[2], pool.Get<Waypoint>("point", "Point"));
        Assert.Equal("Point", pool.Get<Waypoint>("point", "Point")!.Object.Name);
    }

    [Fact]
    public void AWayIsNumberedFromItsChildren()
    {
        // The way and its points are plain objects without components; the container makes the
        // numbered waypoints when it runs in the first frame.
        var way = new SceneObject("way") { Tag = "Way" };
        for (var i = 0; i < 3; i++) new SceneObject("point", way).Transform.LocalPosition = new(i * 2, 0, 0);
        var ways = _game.Add<WaysContainer>();
        _game.Host.Step();

        var found = ways.GetByIndex(0)!;
        Assert.Equal([0, 1, 2], found.Waypoints.Select(static point => point.Index));
        // The points lie at x = 0, 2 and 4. From 1 the first two are equally far and the lower
        // index wins; 2.5 is nearest to 2, and 99 lies beyond the end and gives the last.
        Assert.Equal((0, 1, 2), (found.GetNearIndex(new(1, 0, 0)), found.GetNearIndex(new(2.5f, 0, 0)), found.GetNearIndex(new(99, 0, 0))));
        Assert.Null(ways.GetByIndex(-1));
        Assert.Null(ways.GetByIndex(1));
    }

    /// <summary>
    /// The second row has two pieces but one colour: the mismatch is reported, and the whole
    /// message is printed in the first colour with its brackets kept. The bar separates the
    /// expected log lines.
    /// </summary>
    [Theory]
    [InlineData("[A] and [B] end", "red,blue", "<color=red>A</color> and <color=blue>B</color> end")]
    [InlineData("x [A] [B]", "red", "Parts: 3; Colors: 1|<color=red>x [A] [B]</color>")]
    public void PiecesInBracketsAreColoured(string message, string colors, string lines)
    {
        ColoredDebug.Log(message, null, colors.Split(','));
        Assert.Equal(lines.Split('|'), _game.Log);
    }

    /// <summary>
    /// Plays nothing and only records what is put back, with its id.
    /// </summary>
    public sealed class EffectsStandIn : StaticBehaviour, IEffects
    {
        public List<(int, ParticleEffect?)> Returned { get; } = [];
        public override StaticType StaticType => StaticType.Effects;
        public Transform Container => Transform;
        public Transform? Play(int id, Vector3 position, Quaternion rotation) => null;
        public Transform? Play(int id, Transform? parent, bool setParent) => null;
        public Transform? Play(HitType hit, SurfaceMaterial? material, Vector3 point, Vector3 normal) => null;
        public void PutIntoPool(int id, ParticleEffect? particleSystem) => Returned.Add((id, particleSystem));
    }
}
