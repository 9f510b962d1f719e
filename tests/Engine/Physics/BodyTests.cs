/*
 * Drops, pushes and moves bodies in a Playground and checks where they end up, from a single crate
 * to a crowd of 200. A test builds its scene with Box, Ball and Make, then lets time pass through
 * Step or Run, and reads positions and velocities afterwards. The floor is at height 0, so a crate
 * of size 1 rests with its centre at 0.5. Dispose demands that no errors are left, so a test that
 * provokes some has to clear them itself.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Physics;

public sealed class BodyTests : IDisposable
{
    private readonly Playground _ground = new();

    public void Dispose()
    {
        Assert.Empty(_ground.Host.Errors);
        _ground.Dispose();
    }

    [Fact]
    public void WhatFallsComesToRestOnTheFloorAndStaysThere()
    {
        var crate = _ground.Box("crate", new Vector3(0, 3, 0), Vector3.One, falls: true);
        var ball = _ground.Ball("ball", new Vector3(5, 3, 0), falls: true);
        _ground.Host.Run(3);
        var at = crate.Transform.Position;
        Assert.Equal(0.5f, at.Y, 0.02f);
        Assert.Equal(0.5f, ball.Transform.Position.Y, 0.02f);
        _ground.Host.Run(1);
        // Compared exactly: a body at rest must not creep, not even by a rounding error.
        Assert.Equal(at, crate.Transform.Position);
        Assert.True(crate.Body!.IsSleeping);
    }

    [Theory]
    [InlineData(1 / 10.0)]
    [InlineData(1 / 144.0)]
    public void NothingFallsThroughTheFloorAtAnyFrameRate(double frame)
    {
        var thin = _ground.Box("thin", new Vector3(0, 5, 0), new Vector3(10, 0.1f, 10));
        var small = _ground.Ball("small", new Vector3(0, 30, 0), 0.1f, falls: true);
        small.Body!.IsContinuous = true;
        // The world is stepped directly to choose the length of a frame: 5 seconds are about 50
        // long frames or 720 short ones. The slab is only 0.1 thick, less than a fast ball covers
        // in one physics step, which is what IsContinuous is there for.
        for (var passed = 0.0; passed < 5; passed += frame) _ground.World.Step(frame);
        Assert.InRange(small.Transform.Position.Y, thin.Transform.Position.Y, 6);
    }

    [Fact]
    public void PushesActAfterTheStepHooksAndAVelocityAtOnce()
    {
        var body = _ground.Ball("ball", new Vector3(0, 10, 0), falls: true).Body!;
        body.UsesGravity = false;
        body.Mass = 2;
        var driver = body.Object.AddComponent<Driver>();
        // The hook overwrites the whole velocity. The impulse of 6 on a mass of 2 adds 3 upwards,
        // and it survives only because it acts after the hook; the other way round the result
        // would be (1, 0, 0).
        driver.Stepped = () => body.Velocity = Vector3.UnitX;
        body.AddForce(new Vector3(0, 6, 0), ForceKind.Impulse);
        _ground.Host.Step(2);
        // Two frames of a sixtieth make 0.033 seconds, which holds one physics step of 0.02 and
        // not yet a second.
        Assert.Equal(1, driver.Steps);
        Assert.Equal(0.02f, driver.Delta);
        Assert.Equal(new Vector3(1, 3, 0), body.Velocity);
    }

    [Fact]
    public void ATransformMovesItsBodyAndATurnAloneDoesNotHoldItBack()
    {
        var body = _ground.Ball("ball", new Vector3(0, 10, 0), falls: true).Body!;
        body.UsesGravity = false;
        body.Velocity = new Vector3(6, 0, 0);
        for (var i = 0; i < 60; i++)
        {
            // Only the rotation is written in each frame. If that also put the body back to its
            // old place, it would fall short of the 6 units it flies in one second.
            body.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(i * 0.1f, 0, 0);
            _ground.Host.Step();
        }

        Assert.Equal(6, body.Transform.Position.X, 0.2f);
        body.Transform.Position = new Vector3(-20, 10, 0);
        _ground.Host.Step(2);
        // The new place counts at once and the velocity of 6 stays, so two frames later the ball
        // is only a little further on.
        Assert.InRange(body.Transform.Position.X, -20, -19.7f);
    }

    [Fact]
    public void WhatIsHeldRidesAlongWithABodyOfItsOwn()
    {
        var holder = _ground.Ball("holder", new Vector3(0, 10, 0), falls: true);
        var weapon = new SceneObject("weapon", holder.Object);
        weapon.Transform.LocalPosition = new Vector3(2, 0, 0);
        weapon.AddComponent<Body>(static b => b.IsKinematic = true);
        var barrel = weapon.AddComponent<BoxCollider>();
        // Without this the holder could roll, and the weapon would swing away from its place 2
        // units to the side.
        holder.Body!.FreezesRotation = true;
        _ground.Host.Run(3);
        Assert.True(_ground.World.Physics.Ray(new Vector3(2, 5, 0), -Vector3.UnitY, out var hit) && hit.Collider == barrel);
        // The holder rests at 0.5 and the barrel beside it at the same height, so its top is at 1.
        Assert.Equal(1, hit.Point.Y, 0.03f);
    }

    [Fact]
    public void PartsCanBeTakenOffABodyAllAtOnce()
    {
        var cart = _ground.Box("cart", new Vector3(0, 0.5f, 0), Vector3.One, falls: true);
        var load = new[] { -2, 0, 2 }.Select(x =>
        {
            var crate = _ground.Box("crate", new Vector3(x, 1.5f, 0), Vector3.One);
            // A crate has no body of its own and becomes part of the cart's by being put under it.
            crate.Object.SetParent(cart.Object);
            return crate;
        }).ToArray();
        _ground.Host.Run(0.5);
        foreach (var crate in load) crate.Object.SetParent(null);
        _ground.Host.Run(0.5);
        // Taken off together, the crates must have let go of the cart's body, and the ray below
        // shows that they can still be hit.
        Assert.All(load, static crate => Assert.Null(crate.Body));
        Assert.True(_ground.World.Physics.Ray(new Vector3(2, 5, 0), -Vector3.UnitY, out var hit) && hit.Collider == load[2]);
    }

    [Fact]
    public void AHiddenBodyIsOutOfTheWorldAndComesBackWhereItIsPut()
    {
        var ball = _ground.Ball("ball", new Vector3(0, 5, 0), falls: true);
        _ground.Host.Run(0.5);
        ball.Object.SetActive(false);
        Assert.False(_ground.World.Physics.Ray(new Vector3(0, 20, 0), -Vector3.UnitY, out var hit) && hit.Collider == ball);
        _ground.Host.Run(0.5);
        ball.Transform.Position = new Vector3(3, 5, 0);
        ball.Object.SetActive(true);
        // It had been falling for half a second before it was hidden, and that speed must not come
        // back with it.
        Assert.Equal(Vector3.Zero, ball.Body!.Velocity);
        _ground.Host.Run(3);
        Assert.Equal(new Vector3(3, 0.5f, 0), ball.Transform.Position, new Near(0.02f));
    }

    [Fact]
    public void WhatRestsOnSomethingThatGoesFallsOn()
    {
        var table = _ground.Box("table", new Vector3(0, 2, 0), new Vector3(4, 0.5f, 4));
        var ball = _ground.Box("crate", new Vector3(0, 3, 0), Vector3.One, falls: true);
        _ground.Host.Run(4);
        Assert.True(ball.Body!.IsSleeping);
        // The crate is asleep by now. Losing what it stands on has to wake it, or it would stay
        // hanging in the air.
        table.Object.Destroy();
        _ground.Host.Run(2);
        Assert.Equal(0.5f, ball.Transform.Position.Y, 0.02f);
    }

    [Fact]
    public void TilesOfOneHeightAreOneFloor()
    {
        // The tops lie at 1, in one plane but with a seam at each unit. A body that slides over
        // them must neither trip nor hop there.
        for (var i = 0; i < 20; i++) _ground.Box($"tile{i}", new Vector3(i, 0.5f, 0), new Vector3(1, 1, 4));
        var crate = _ground.Box("crate", new Vector3(0, 1.5f, 0), Vector3.One, falls: true).Body!;
        var person = _ground.Make<CapsuleCollider>("person", new Vector3(0, 2, 1.5f), static _ => { }, falls: true).Body!;
        crate.Friction = person.Friction = 0;
        crate.FreezesRotation = person.FreezesRotation = true;
        for (var i = 0; i < 240; i++)
        {
            // Only X is set, so a bump would still show in the height. 240 frames at 4 a second
            // make the 16 units checked at the end.
            crate.Velocity = crate.Velocity with { X = 4 };
            person.Velocity = person.Velocity with { X = 4 };
            _ground.Host.Step();
            Assert.Equal(1.5f, crate.Transform.Position.Y, 0.03f);
            Assert.Equal(2, person.Transform.Position.Y, 0.03f);
        }

        Assert.Equal(16, crate.Transform.Position.X, 0.3f);
        Assert.Equal(16, person.Transform.Position.X, 0.3f);
    }

    [Fact]
    public void ADoorThatIsMovedByItsTransformPushesWhatSleeps()
    {
        var crate = _ground.Box("crate", new Vector3(0, 0.5f, 0), Vector3.One, falls: true).Body!;
        var door = _ground.Box("door", new Vector3(-3, 1, 0), new Vector3(1, 2, 2));
        _ground.Host.Run(3);
        Assert.True(crate.IsSleeping);
        for (var i = 0; i < 100; i++)
        {
            // In 100 frames the door goes from x = -3 to 1, its front to 1.5. The crate, half a
            // unit deep on that side, has to be at about 2 or beyond.
            door.Transform.Position += new Vector3(0.04f, 0, 0);
            _ground.Host.Step();
        }

        _ground.Host.Run(0.5);
        Assert.InRange(crate.Transform.Position.X, 1.9f, 2.6f);
    }

    [Fact]
    public void WhoStandsTooCloseStepsAsideGently()
    {
        // The places are 0.7 apart and the capsules 0.8 wide, so neighbours overlap from the start
        // and have to be pushed apart.
        var people = Enumerable.Range(0, 40).Select(i => _ground.Make<CapsuleCollider>($"{i}", new Vector3(i % 8 * 0.7f, 1, i / 8 * 0.7f), static c => c.Radius = 0.4f, falls: true).Body!).ToList();
        people.ForEach(static p => (p.FreezesRotation, p.Friction) = (true, 0));
        _ground.Host.Run(3);
        Assert.InRange(people.Max(static p => p.Velocity.Length()), 0, 0.4f);
    }

    [Fact]
    public void ACrowdFlowsRoundACornerWithoutAnybodyBeingThrown()
    {
        _ground.Box("house", new Vector3(0, 3, 0), new Vector3(10, 6, 10));
        var people = Enumerable.Range(0, 60).Select(i => _ground.Make<CapsuleCollider>($"{i}", new Vector3(-8 - (i % 6), 1, -8 - (i / 6)), static c => c.Radius = 0.4f, falls: true).Body!).ToList();
        people.ForEach(static p => (p.FreezesRotation, p.Friction) = (true, 0));
        for (var i = 0; i < 400; i++)
        {
            foreach (var person in people)
            {
                var before = person.Transform.Position;
                // Straight through the house: the wall has to lead them round.
                var way = Vector3.Normalize(new Vector3(9, 1, 3) - before) with { Y = 0 };
                // The height part of the velocity is kept, so that steering does not cancel
                // falling or hide a lift.
                person.Velocity = (way * 8) with { Y = person.Velocity.Y };
            }

            // The places are copied before the step, to measure how far each person gets in this
            // one frame.
            var places = people.ConvertAll(static p => p.Transform.Position);
            _ground.Host.Step();
            for (var k = 0; k < people.Count; k++)
            {
                // At 8 a second a physics step of 0.02 covers 0.16. The limit of 0.35 leaves room
                // for being shoved by others, but not for being thrown.
                Assert.True(Vector3.Distance(places[k], people[k].Transform.Position) < 0.35f, $"frame {i}: {k} went from {places[k]} to {people[k].Transform.Position}");
                Assert.Equal(1, people[k].Transform.Position.Y, 0.03f);
            }
        }
    }

    [Fact]
    public void WhoKeepsToHisLevelIsNotThrownOutOfAHouse()
    {
        var house = _ground.Box("house", new Vector3(0, 1.5f, 0), new Vector3(10, 3, 10));
        // The slight tilt is the point of the test. Floor and roof no longer push quite
        // vertically, and with the height frozen only the tiny sideways part, about 0.002, is left
        // to act; clearing the overlap by that alone would take some 500 times its depth.
        house.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0.3f, 0.002f, 0);
        var people = Enumerable.Range(0, 25).Select(i => _ground.Make<CapsuleCollider>($"{i}", new Vector3((i % 5) - 2, 1.2f, (i / 5) - 2), static c => c.Radius = 0.4f, falls: true).Body!).ToList();
        people.ForEach(static p => (p.Freeze, p.Friction) = (Freeze.Rotation | Freeze.PositionY, 0));
        for (var i = 0; i < 120; i++)
        {
            people.ForEach(static p => p.Velocity = new Vector3(6, 0, 0));
            _ground.Host.Step();
            Assert.All(people, static p => Assert.True(p.Transform.Position.Length() < 25, $"thrown to {p.Transform.Position}"));
        }

        // Two seconds at 6 make 12 units, so even those who begin at x = -2 have time to walk out
        // of the house, whose half width is 5.
        Assert.All(people, static p => Assert.True(p.Transform.Position.X > 5, $"kept at {p.Transform.Position}"));
    }

    [Fact]
    public void ANumberThatIsNoneIsAnErrorAndSpreadsNoFurther()
    {
        var ball = _ground.Ball("ball", new Vector3(0, 2, 0), falls: true).Body!;
        ball.Velocity = new Vector3(0, 0, float.NaN);
        ball.AddForce(new Vector3(float.PositiveInfinity, 0, 0));
        _ground.Host.Step(2);
        ball.Transform.Position = new Vector3(float.NaN, 1, 1);
        _ground.Host.Run(2);
        // One error for each bad number: the velocity, the force and the position. The ball itself
        // comes to rest as if none had been given.
        Assert.Equal(3, _ground.Host.Errors.Count());
        // Dispose would fail on these expected errors, so they are cleared, but only after they
        // have been counted.
        _ground.Host.Lines.Clear();
        Assert.Equal(new Vector3(0, 0.5f, 0), ball.Transform.Position, new Near(0.02f));
    }

    [Fact]
    public void TimeThatStandsStillHoldsEverything()
    {
        var ball = _ground.Ball("ball", new Vector3(0, 5, 0), falls: true);
        _ground.Host.Run(0.2);
        var speed = ball.Body!.Velocity;
        _ground.World.Time.Scale = 0;
        _ground.Host.Step();
        var place = ball.Transform.Position;
        // A push given while time is halted must wait: the velocity stays as it was for the whole
        // second and takes up the 1 only when time goes on.
        ball.Body.AddForce(Vector3.UnitX, ForceKind.VelocityChange);
        _ground.Host.Run(1);
        Assert.Equal((place, speed), (ball.Transform.Position, ball.Body.Velocity));
        _ground.World.Time.Scale = 1;
        _ground.Host.Step(2);
        Assert.Equal(1, ball.Body.Velocity.X, 0.01f);
    }

    [Fact]
    public void ACrowdOnItsWayAllocatesNothing()
    {
        var people = Enumerable.Range(0, 200).Select(i => _ground.Make<CapsuleCollider>($"{i}", new Vector3(i % 20 * 2, 1, i / 20 * 2), static _ => { }, falls: true).Body!).ToArray();
        var found = new Collider[8];
        var frames = new long[61];
        // The frames below zero are a warm-up that is not recorded. The remaining 61 are measured
        // one by one, queries and step together.
        for (var i = -60; i < frames.Length; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var person in people) person.Velocity = new Vector3(MathF.Sin(i * 0.1f), 0, 1);
            _ground.World.Physics.Ray(new Vector3(0, 1, -5), Vector3.UnitZ, out _);
            _ground.World.Physics.Overlap(new Vector3(10, 1, 10), 3, found);
            _ground.World.Step(1 / 60.0);
            if (i >= 0) frames[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Array.Sort(frames);
        // The middle of the sorted frames is compared, so a few frames that allocate do not fail
        // the test, but half of them would.
        Assert.Equal(0, frames[frames.Length / 2]);
    }

    [Fact]
    public void TheSameInputGivesTheSameWorldToTheBit()
    {
        var first = Tumble();
        // A shorter run in between leaves another past behind. If anything were carried over from
        // one world to the next, the third run would differ from the first, and the comparison
        // allows no tolerance.
        _ = Tumble(seconds: 0.3);
        Assert.Equal(first, Tumble());

        static List<(Vector3, Quaternion)> Tumble(double seconds = 4)
        {
            using var ground = new Playground();
            // The crates start one above the other but shifted sideways by up to 1.4 and 0.6, so
            // that the pile topples and many contacts have to come out alike.
            var crates = Enumerable.Range(0, 40).Select(i => ground.Box($"{i}", new Vector3(i % 3 * 0.7f, 1 + i, i % 2 * 0.6f), Vector3.One, falls: true)).ToList();
            ground.Host.Run(seconds);
            return [.. crates.Select(static c => (c.Transform.Position, c.Transform.Rotation))];
        }
    }

    private sealed class Driver : Component
    {
        public Action? Stepped { get; set; }
        public int Steps { get; private set; }
        public float Delta { get; private set; }

        /// <summary>
        /// Runs once for each physics step, not for each frame, and reads Delta inside the step,
        /// where it is the length of that step.
        /// </summary>
        protected override void OnPhysics()
        {
            Steps++;
            Delta = World.Time.Delta;
            Stepped?.Invoke();
        }
    }
}
