/*
 * Exercises the effect service on a game fixture that holds one template, Puff, written to its
 * files with a nested emitter inside. The constructor puts the Effects component on a canvas,
 * fills its tables in the set-up callback and steps the host before a test body runs. Tests then
 * call Play, or send a message to the component, and read the outcome from the returned transform,
 * from the Shown query and from the host's error list. xUnit makes a new instance of the class per
 * test, so pools and errors do not carry over.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class EffectTests : IDisposable
{
    private readonly GameFixture _game = new();
    private readonly Effects _effects;

    public EffectTests()
    {
        // The inner object has its own emitter and its own name, so that a test can check that
        // nested emitters restart too. The rotation of 30 is what a hit on wood is later expected
        // to keep.
        _game.Write("templates/FX/Puff.xml", """<Object rotation="30"><ParticleEffect><settings burst="3" rate="1"/></ParticleEffect><Object name="more"><ParticleEffect><settings burst="2"/></ParticleEffect></Object></Object>""");
        var canvas = new SceneObject("effects", null, rect: true);
        canvas.AddComponent<Canvas>();
        _effects = canvas.AddComponent<Effects>(effects =>
        {
            // Id 1 keeps the template's rotation, id 2 names a template that was not written and
            // so fails to load, and id 3 stays out of the screen's layer.
            effects.effects = [new FXEffect { id = 0, resource = "Puff" }, new FXEffect { id = 1, resource = "Puff", rotateEffect = false }, new FXEffect { id = 2, resource = "Lost" }, new FXEffect { id = 3, resource = "Puff", aboveWindows = true }];
            effects.defaultMaterial = SurfaceMaterial.Get("stone");
            // Wood answers a bullet with two effects and stone with one. Glass and the melee hit
            // have no row here, which the tests use to reach the default material and the empty
            // result.
            effects.materialBinders =
            [
                new MaterialBinder { material = SurfaceMaterial.Get("stone"), hit = HitType.Bullet, id = 0 },
                new MaterialBinder { material = SurfaceMaterial.Get("wood"), hit = HitType.Bullet, id = 0 },
                new MaterialBinder { material = SurfaceMaterial.Get("wood"), hit = HitType.Bullet, id = 1 },
            ];
        });
        _game.Host.Step();
    }

    /// <summary>
    /// The name filter leaves out the nested emitter, so one played effect counts once although it
    /// carries two ParticleEffect components. The query is lazy and looks at the world anew at each
    /// use.
    /// </summary>
    private IEnumerable<ParticleEffect> Shown => _game.World.FindAll<ParticleEffect>().Where(static effect => effect.Object.Name == "Puff");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnEffectThatWasGivenBackIsShownAgain()
    {
        var first = _effects.Play(0, new Vector3(40, 50, 0), Quaternion.Identity)!.Object.GetComponent<ParticleEffect>()!;
        var ship = new SceneObject("ship", null, rect: true);
        // The strange scale and parent must both be undone on reuse: the effect has to come back
        // under the service's object with scale 1.
        ship.Transform.LocalScale = new Vector3(3);
        first.Object.SetParent(ship);
        _effects.PutIntoPool(0, first);
        // Giving the same effect back twice must store it once; otherwise the two later plays
        // would hand out one object, which the NotSame check below rules out.
        _effects.PutIntoPool(0, first);
        Assert.Empty(Shown);

        var again = _effects.Play(0, new Vector3(90, 10, 0), Angles.FromEuler(new Vector3(0, 0, 90)))!;
        Assert.Same(first, again.Object.GetComponent<ParticleEffect>());
        Assert.Equal((_effects.Object, 1), (again.Object.Parent, again.LocalScale.X));
        Assert.Equal((90, 10, 90), (MathF.Round(again.Position.X), MathF.Round(again.Position.Y), MathF.Round(again.LocalEuler.Z)));
        Assert.All(again.Object.GetComponentsInChildren<ParticleEffect>(), static effect => Assert.True(effect.IsPlaying));
        Assert.NotSame(again, _effects.Play(0, Vector3.Zero, Quaternion.Identity));

        // A destroyed effect that is given back must not be shown again. Only the one played just
        // before remains, hence the single result.
        first.Object.Destroy();
        _effects.PutIntoPool(0, first);
        _game.Host.Step();
        Assert.Single(Shown);
    }

    [Fact]
    public void WhatCannotBeShownGivesNothing()
    {
        // Ids outside the table and a missing place give null silently, while id 2 is in the table
        // but has no template, which gives null and one error. The empty error check has to stand
        // between the two cases.
        Assert.Null(_effects.Play(-1, Vector3.Zero, Quaternion.Identity));
        Assert.Null(_effects.Play(9, Vector3.Zero, Quaternion.Identity));
        Assert.Null(_effects.Play(0, null, true));
        Assert.Empty(_game.Host.Errors);
        Assert.Null(_effects.Play(2, Vector3.Zero, Quaternion.Identity));
        Assert.Equal("Loading error: 'FX/Lost'", Assert.Single(_game.Host.Errors));
    }

    [Fact]
    public void EffectsAppearInTheLayerOfTheScreen()
    {
        var layer = new SceneObject("layer", null, rect: true);
        layer.AddComponent<EffectsLayer>();
        Assert.Same(layer, _effects.Play(0, Vector3.Zero, Quaternion.Identity)!.Object.Parent);
        Assert.Same(_effects.Object, _effects.Play(3, Vector3.Zero, Quaternion.Identity)!.Object.Parent);
        // The service must notice at once that the layer is gone and fall back to its own object,
        // as no frame is stepped in between.
        layer.Destroy();
        Assert.Same(_effects.Object, _effects.Play(0, Vector3.Zero, Quaternion.Identity)!.Object.Parent);
    }

    [Fact]
    public void AHitShowsWhatTheMaterialDoes()
    {
        var wood = _effects.Play(HitType.Bullet, SurfaceMaterial.Get("wood"), new Vector3(1, 2, 3), Vector3.UnitX)!;
        // The 30 degrees come from the template, so the hit's direction has not replaced them; of
        // the two effects bound to wood, only id 1 has rotateEffect off.
        Assert.Equal(30, wood.LocalEuler.Z, 0.01f);
        // Glass has no binder, so the default material, stone, answers with effect 0, which turns
        // to face along the given direction.
        var stone = _effects.Play(HitType.Bullet, SurfaceMaterial.Get("glass"), new Vector3(1, 2, 3), Vector3.UnitX)!;
        Assert.True(Vector3.Distance(Vector3.UnitX, stone.Forward) < 0.001f);
        // A zero direction gives nothing to look along, so the rotation stays the identity.
        Assert.Equal(Quaternion.Identity, _effects.Play(HitType.Bullet, null, Vector3.Zero, Vector3.Zero)!.Rotation);
        Assert.Null(_effects.Play(HitType.Melee, null, Vector3.Zero, Vector3.UnitY));

        _effects.Reaction(Message.Hit, [HitType.Bullet, SurfaceMaterial.Get("stone"), new Vector3(5, 6, 7), Vector3.UnitY]);
        Assert.Equal(new Vector3(5, 6, 7), Shown.Last().Transform.Position);
        Assert.Empty(_game.Host.Errors);
        // Without a default material there is nothing to fall back on, and the error names the
        // material that was asked for.
        _effects.defaultMaterial = null;
        Assert.Null(_effects.Play(HitType.Bullet, SurfaceMaterial.Get("glass"), Vector3.Zero, Vector3.UnitY));
        Assert.Contains("glass", Assert.Single(_game.Host.Errors));
    }

    [Fact]
    public void AnObjectShowsItsEffectsAtItsPlaces()
    {
        var gun = new SceneObject("gun", null, rect: true);
        SceneObject[] ends = [new("left", gun, rect: true), new("right", gun, rect: true)];
        var settings = gun.AddComponent<EffectSettings>(settings => settings.settings =
        [
            new EffectSetting(EffectTarget.Shot, 0, [ends[0].Transform, ends[1].Transform]) { setParent = true },
            new EffectSetting { target = EffectTarget.Hit, id = 0, setParent = true },
        ]);

        settings.Reaction(Message.EffectRequest, [EffectTarget.Shot]);
        Assert.Equal(ends, Shown.Select(static effect => effect.Object.Parent));
        // A transform sent with the request takes the place of the listed ones: the right end goes
        // from one child to two, and the left end gets nothing.
        settings.Reaction(Message.EffectRequest, [EffectTarget.Shot, ends[1].Transform]);
        Assert.Equal(2, ends[1].Children.Length);
        settings.Reaction(Message.EffectRequest, [EffectTarget.Hit]);
        Assert.Contains(gun.Children, static child => child.Name == "Puff");

        settings.SetEffect(EffectTarget.Hit, -1);
        settings.Reaction(Message.EffectRequest, [EffectTarget.Hit]);
        // Two from the first request, one from the second and one from the hit make four; the
        // request after the id became -1 adds none.
        Assert.Equal(4, Shown.Count());
    }
}
