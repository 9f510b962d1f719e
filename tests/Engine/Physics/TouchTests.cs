/*
 * Checks which colliders tell each other of meeting, parting and hitting, in what order and how
 * often. Listen puts an Ear on a collider's object, which writes "name+other" on entering and
 * "name-other" on leaving into the shared list _heard; tests step the host and compare the list.
 * As entries are added in call order, the list also proves the order, and a test clears it where
 * the settling phase must not count. A collider without an Ear shows up only in the entries of
 * others.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Physics;

public sealed class TouchTests : IDisposable
{
    private readonly List<string> _heard = [];
    /// <summary>
    /// Unit ignores Unit, and Ghost meets Default alone.
    /// </summary>
    private readonly Playground _ground = new("""
        { "names": ["Default", "Unit", "Ghost"], "ignore": { "Unit": "Unit" }, "only": { "Ghost": "Default" } }
        """);

    public void Dispose()
    {
        Assert.Empty(_ground.Host.Errors);
        _ground.Dispose();
    }

    [Fact]
    public void TriggersMeetOnceForEachPairAndPart()
    {
        var a = Listen(_ground.Ball("a", new Vector3(0, 5, 0), trigger: true));
        var b = Listen(_ground.Ball("b", new Vector3(5, 5, 0), trigger: true));
        // b passes through a in quarter steps. With radii of 0.5 they overlap from about x 1 to
        // -1, over many frames, and still one entry and one exit are all that each side may hear.
        for (var x = 5f; x > -5; x -= 0.25f)
        {
            b.Transform.Position = new Vector3(x, 5, 0);
            _ground.Host.Step(2);
        }

        Assert.Equal(["a+b", "b+a", "a-b", "b-a"], _heard);
        b.Transform.Position = a.Transform.Position;
        _ground.Host.Step(2);
        a.Object.SetActive(false);
        _ground.Host.Step(2);
        // The hidden side hears nothing of the parting; only b, still active, is told.
        Assert.Equal(["a+b", "b+a", "b-a"], _heard[4..]);
    }

    [Fact]
    public void ATriggerMeetsSolidThingsAndHoldsNothingUp()
    {
        Listen(_ground.Ball("gate", new Vector3(0, 3, 0), trigger: true));
        var ball = _ground.Ball("ball", new Vector3(0, 6, 0), falls: true);
        _ground.Host.Run(4);
        // The ball has no Ear, so only the gate's side is recorded.
        Assert.Equal(["gate+ball", "gate-ball"], _heard);
        Assert.Equal(0.5f, ball.Transform.Position.Y, 0.02f);
    }

    [Fact]
    public void LayersSayWhoMeetsWhomAndMayChange()
    {
        var layers = _ground.World.Layers;
        var a = Listen(_ground.Ball("a", new Vector3(0, 5, 0), trigger: true));
        var b = Listen(_ground.Ball("b", new Vector3(0, 5, 0), trigger: true));
        // Both lie at the same place throughout, so only the change of layer can start a meeting:
        // Unit with Unit and Ghost with Unit give none, Default with Unit does.
        a.Object.Layer = b.Object.Layer = layers.Index("Unit");
        _ground.Host.Step(4);
        a.Object.Layer = layers.Index("Ghost");
        _ground.Host.Step(4);
        Assert.Empty(_heard);
        a.Object.Layer = 0;
        _ground.Host.Step(4);
        Assert.Equal(["a+b", "b+a"], _heard.Order());
    }

    [Fact]
    public void AHookMayHideAndDestroyWhatItMeets()
    {
        // Coins 0.7 apart with radius 0.3 do not touch one another, but a player of radius 0.5
        // reaches 0.8 and so would touch all three at once.
        var coins = Enumerable.Range(0, 3).Select(i => Listen(_ground.Ball($"coin{i}", new Vector3((i - 1) * 0.7f, 5, 0), 0.3f, trigger: true))).ToList();
        var player = _ground.Ball("player", new Vector3(0, 8, 0), trigger: true);
        player.Object.AddComponent<Ear>(ear => ear.Entered = other =>
        {
            _heard.Add(other.Object.Name);
            if (other == coins[0]) other.Object.Destroy();
            else player.Object.SetActive(false);
        });
        _ground.Host.Step(4);
        _heard.Clear();
        player.Transform.Position = new Vector3(0, 5, 0);
        _ground.Host.Step(4);
        // Destroying coin0 gives it no exit. Hiding the player while it meets coin1 gives coin1
        // its exit and ends the round before coin2 hears anything.
        Assert.Equal(["coin0+player", "coin0", "coin1+player", "coin1", "coin1-player"], _heard);
    }

    [Fact]
    public void TheInterfaceHasCollidersToo()
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        var hero = new SceneObject("hero", canvas, rect: true);
        var pit = new SceneObject("pit", canvas, rect: true);
        hero.Rect.AnchoredPosition = new Vector2(-300, 50);
        foreach (var item in (SceneObject[])[hero, pit]) Listen(item.AddComponent<BoxCollider>(static b => (b.Size, b.IsTrigger) = (new Vector3(100, 100, 1), true)));
        _ground.Host.Step(4);
        Assert.Empty(_heard);
        // Thirty moves of 20 take hero from -300 to 300; with boxes 100 wide it overlaps pit
        // between about -100 and 100, and the height difference of 50 does not prevent that.
        for (var i = 0; i < 30; i++)
        {
            hero.Rect.AnchoredPosition += new Vector2(20, 0);
            _ground.Host.Step();
        }

        Assert.Equal(["hero+pit", "pit+hero", "hero-pit", "pit-hero"], _heard);
    }

    [Fact]
    public void ATriggerThatGrowsMeetsWhatSleeps()
    {
        var leader = _ground.Make<SphereCollider>("leader", new Vector3(0, 0.5f, 0), static _ => { }, falls: true);
        var call = Listen(new SceneObject("call", leader.Object).AddComponent<SphereCollider>(static c => c.IsTrigger = true));
        call.Transform.LocalPosition = Vector3.Zero;
        _ground.Ball("sleeper", new Vector3(5, 0.5f, 0), falls: true);
        _ground.Host.Run(3);
        Assert.True(leader.Body!.IsSleeping);
        _heard.Clear();
        ((SphereCollider)call).Radius = 6;
        // Nothing has to move here: radius 6 alone reaches the sleeper 5 units away, and at radius
        // 2 its near side at 4.5 is out of reach again.
        _ground.Host.Step(4);
        Assert.Equal(["call+sleeper"], _heard);
        ((SphereCollider)call).Radius = 2;
        _ground.Host.Step(4);
        Assert.Equal(["call+sleeper", "call-sleeper"], _heard);
    }

    [Fact]
    public void ACollisionTellsWhereAndHowHardAndIsToldOnce()
    {
        var ball = _ground.Ball("ball", new Vector3(0, 5.5f, 0), falls: true);
        var hits = new List<Contact>();
        ball.Object.AddComponent<Ear>(ear => ear.Hit = hits.Add);
        _ground.Host.Run(4);
        // The ball lies on the floor for the rest of the four seconds, and that lasting contact
        // must not be told again.
        var hit = Assert.Single(hits);
        Assert.Same(_ground.Floor, hit.Other);
        Assert.Equal(Vector3.UnitY, hit.Normal, new Near(0.01f));
        Assert.Equal(Vector3.Zero, hit.Point, new Near(0.3f));
        // A free fall of 5 units ends at the square root of 2 * 9.81 * 5, about 9.9.
        Assert.Equal(9.9f, hit.Speed, 0.5f);
    }

    /// <summary>Whatever the step happens to end on: before the wall, in it or far behind.</summary>
    [Fact]
    public void WhatIsFastMeetsAllThatItCrossesOnceAndInTurn()
    {
        // The targets are made out of the order in which they are crossed, so creation order
        // cannot pass for path order. The box beside begins at x 0.5, clear of the shell's radius
        // of 0.1.
        Listen(_ground.Box("last", new Vector3(0, 5, 7.4f), new Vector3(2, 2, 0.1f)));
        Listen(_ground.Box("beside", new Vector3(1, 5, 6.5f), new Vector3(1, 1, 1)));
        Listen(_ground.Ball("second", new Vector3(0, 5, 6.9f), 0.1f, trigger: true));
        Listen(_ground.Box("first", new Vector3(0, 5, 6.5f), new Vector3(2, 2, 0.1f)));
        for (var i = 0; i < 20; i++)
        {
            _heard.Clear();
            // At 100 units a second a sixtieth covers 1.67 units, far more than a wall of 0.1;
            // twenty starts 0.1 apart shift the end of a frame through that whole stretch.
            var shell = Shoot(i * 0.1f);
            Listen(shell);
            _ground.Host.Run(0.3);
            Assert.Equal(["shell+first", "shell+second", "shell+last"], _heard.Where(static word => word.StartsWith("shell+", StringComparison.Ordinal)));
            // Exits are sorted first, so only their presence and number are checked, not their
            // order.
            Assert.Equal(["first-shell", "last-shell", "second-shell"], _heard.Where(static word => word.EndsWith("-shell", StringComparison.Ordinal)).Order());
            shell.Object.Destroy();
        }
    }

    [Fact]
    public void WhatEndsAtAWallStandsBeforeItAndMeetsNobodyBehind()
    {
        // Shells that start below 0.5 begin inside the barrel, and it must not be reported.
        _ground.Box("barrel", new Vector3(0, 5, 0), Vector3.One);
        _ground.Box("wall", new Vector3(0, 5, 6), new Vector3(2, 2, 0.1f));
        Listen(_ground.Ball("behind", new Vector3(0, 5, 6.4f), 0.2f, trigger: true));
        for (var i = 0; i < 20; i++)
        {
            var shell = Shoot(i * 0.1f);
            shell.Object.AddComponent<Ear>(ear => ear.Entered = other =>
            {
                _heard.Add(other.Object.Name);
                // The wall's face is at 5.95, and less the shell's radius that gives 5.85: during
                // the hook the shell stands at the point of contact, not where the frame would
                // have carried it.
                Assert.Equal(5.85f, shell.Transform.Position.Z, 0.01f);
                // Destroying it here ends its flight, so behind, whose Ear would write too, stays
                // silent.
                shell.Object.Destroy();
            });
            _ground.Host.Run(0.3);
        }

        Assert.Equal(Enumerable.Repeat("wall", 20), _heard);
    }

    private SphereCollider Shoot(float from)
    {
        // The body exists because falls is true, and being a trigger the shell is not held up by
        // what it crosses.
        var shell = _ground.Ball("shell", new Vector3(0, 5, from), 0.1f, falls: true, trigger: true);
        shell.Body!.UsesGravity = false;
        shell.Body.Velocity = new Vector3(0, 0, 100);
        return shell;
    }

    private Collider Listen(Collider collider)
    {
        // The name is read once here, so entries keep it whatever happens to the object later.
        var name = collider.Object.Name;
        collider.Object.AddComponent<Ear>(ear =>
        {
            ear.Entered = other => _heard.Add($"{name}+{other.Object.Name}");
            ear.Left = other => _heard.Add($"{name}-{other.Object.Name}");
        });
        return collider;
    }

    /// <summary>
    /// Passes the engine's protected hooks on to delegates that a test can set; while one is unset,
    /// its event is ignored.
    /// </summary>
    private sealed class Ear : Component
    {
        public Action<Collider>? Entered { get; set; }
        public Action<Collider>? Left { get; set; }
        public Action<Contact>? Hit { get; set; }

        protected override void OnTriggerEnter(Collider other) => Entered?.Invoke(other);

        protected override void OnTriggerExit(Collider other) => Left?.Invoke(other);

        protected override void OnCollisionEnter(Contact contact) => Hit?.Invoke(contact);
    }
}
