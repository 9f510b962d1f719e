using System.Numerics;
using Varnok.EFFECTS;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Weapons;

public sealed class BreakingTests
{
    [Fact]
    public void AWallLosesWhatWasHitAndWhatNothingCarriesAndIsWholeAgainAfterwards()
    {
        using var lane = new Lane();
        lane.World.Templates.Create("SystemInstantiator/FracturedContainer");
        var wall = lane.World.Templates.Create("Props/BrickWall");
        wall.GetComponent<CrashableObject>()!.id = 5;
        lane.Host.Step();
        var pieces = wall.GetComponent<Crumbling>()!.pieces!;
        var whole = pieces.Children.Length;
        var home = pieces.Children[0].Transform.Position;
        var gun = new Settings();
        gun.Set(SettingName.Damage, new Clamper(10, 10, 10));

        // The lowest brick of one end: with it goes what stood on it alone.
        var hit = pieces.Children[0].GetComponent<Collider>()!;
        VelmoreBase.CollidersContainer!.GetCollider(hit)!.Process(1, hit, gun, home, 0);
        lane.Host.Run(1);
        Assert.InRange(pieces.Children.Length, whole / 2, whole - 2);
        Assert.All(lane.World.FindAll<Body>(), body => Assert.True(body.Transform.Position.Y < 0.6f));

        // A match of several devices tells of bursts by number.
        lane.World.Find<FracturedContainer>()!.Reaction(Message.FracturedReceive, [5, home, 700f, 5f]);
        Assert.Equal(0, pieces.Children.Length);
        wall.GetComponent<CrashableObject>()!.Death();
        wall.GetComponent<CrashableObject>()!.Restore();
        Assert.Equal((whole, null), (pieces.Children.Length, lane.World.Find<Body>()));
        Assert.Contains(pieces.Children, piece => piece.Transform.Position == home);
    }

    [Fact]
    public void TheManOfStrawFallsApartAndPutsHimselfTogether()
    {
        using var lane = new Lane();
        lane.World.Templates.Create("SystemInstantiator/Effects");
        var man = lane.World.Templates.Create("Props/StrawMan");
        lane.Host.Step();
        var parts = man.GetComponent<Detonator>()!.parts;
        var places = Array.ConvertAll(parts, static part => part.Transform.Position);
        man.GetComponent<HitPointsSystem>()!.Damage(1, ColliderType.Body, 500);
        lane.Host.Run(1);
        Assert.All(parts, part => Assert.True(part.Object.Parent != man && part.Enabled));
        Assert.Contains(parts, part => Vector3.Distance(part.Transform.Position, man.Transform.Position) > 3);
        lane.Host.Run(7);
        Assert.Equal(places, Array.ConvertAll(parts, static part => part.Transform.Position));
        Assert.Equal(120, man.GetComponent<HitPointsSystem>()!.HitPoints.current);

        man.GetComponent<HitPointsSystem>()!.Damage(1, ColliderType.Body, 500);
        man.Destroy();
        lane.Host.Step(2);
        Assert.All(parts, static part => Assert.True(part.IsDestroyed));
    }

    [Fact]
    public void WhoeverShootsABarrelHasHitThoseBesideIt()
    {
        using var lane = new Lane();
        var barrel = lane.World.Templates.Create("Props/Barrel").GetComponent<CrashableObject>()!;
        var victim = lane.Unit("victim", new Vector3(2, 0, 0), hitPoints: 20);
        var ear = new Ear("ear");
        victim.HitPoints.AddSubscriber(ear);
        lane.Host.Step();
        barrel.GetDamage(7, 100, default);
        lane.Host.Run(0.5);
        Assert.Equal(7, ear.Last(Message.Destroy).Get<int>(2));
    }

    [Fact]
    public void WhoComesInMakesTheListedThingsGo()
    {
        using var lane = new Lane();
        var (wall, crate) = (new SceneObject("wall"), Lane.Box("crate", new Vector3(20, 0.5f, 0), Vector3.One));
        var body = crate.AddComponent<Body>();
        var gate = Lane.Box("gate", Vector3.UnitY, new Vector3(2, 2, 2));
        gate.GetComponent<BoxCollider>()!.IsTrigger = true;
        gate.AddComponent<PhysicsLayerDestroyer>(made => (made.layer, made.time, made.objects, made.rigidbodies, made.colliders) = ("Player", 0.5f, [wall], [body], [crate.GetComponent<BoxCollider>()!]));
        Enter("Unit_Enemy");
        lane.Host.Run(1);
        Assert.False(wall.IsDestroyed);
        Enter("Player");
        lane.Host.Run(0.2);
        gate.SetActive(false);
        lane.Host.Run(0.1);
        Assert.False(wall.IsDestroyed);
        lane.Host.Run(0.4);
        Assert.True(wall.IsDestroyed && !crate.IsDestroyed);
        Assert.Null(crate.GetComponent<Body>());
        Assert.Null(crate.GetComponent<BoxCollider>());

        void Enter(string layer)
        {
            var visitor = Lane.Box(layer, Vector3.UnitY, Vector3.One);
            visitor.Layer = lane.World.Layers.Index(layer);
            visitor.AddComponent<Body>();
        }
    }
}
