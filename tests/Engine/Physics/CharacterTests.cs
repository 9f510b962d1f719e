/*
 * Drives a character controller through small scenes built on a Playground floor and checks where
 * it comes to stand. The constructor makes the walker half a unit up and lets it settle, so a test
 * begins with it resting near the origin. A test adds boxes, calls Walk to move at a set speed for
 * some seconds, then compares Place with a position worked out from the boxes.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Physics;

public sealed class CharacterTests : IDisposable
{
    private readonly Playground _ground = new();
    private readonly CharacterController _walker;

    public CharacterTests()
    {
        _walker = _ground.Make<CharacterController>("walker", new Vector3(0, 0.5f, 0), static _ => { }, falls: false);
        Walk(Vector3.Zero, 0.5f);
    }

    private Vector3 Place => _walker.Transform.Position;

    public void Dispose()
    {
        Assert.Empty(_ground.Host.Errors);
        _ground.Dispose();
    }

    [Fact]
    public void ClimbsStairsAndSlopesAndFollowsThemDown()
    {
        // Step tops rise in quarters from 0.125 to 1.875, which is also the landing's top; the
        // ramp then sinks from about that height to the floor near z 15.
        for (var i = 0; i < 8; i++) _ground.Box($"step{i}", new Vector3(0, (i * 0.25f) - 0.875f, 3 + (i * 0.5f)), new Vector3(4, 2, 0.5f));
        _ground.Box("landing", new Vector3(0, 0.875f, 9), new Vector3(4, 2, 5));
        var ramp = _ground.Box("ramp", new Vector3(0, 0.9f, 13), new Vector3(4, 0.1f, 4.6f));
        ramp.Transform.LocalEuler = new Vector3(25, 0, 0);
        Walk(new Vector3(0, 0, 4), 2.2f);
        Assert.Equal(1.875f, Place.Y, 0.01f);
        var flights = 0;
        for (var i = 0; i < 120; i++)
        {
            // 0.02 seconds round to one frame, so grounding is read after every move; 120 moves of
            // 4/60 add 8 to the 8.8 already walked.
            Walk(new Vector3(0, 0, 4), 0.02f);
            if (!_walker.IsGrounded) flights++;
        }

        Assert.True(flights < 5, $"{flights}");
        Assert.Equal(0, Place.Y, 0.05f);
        Assert.InRange(Place.Z, 16.2f, 16.9f);
    }

    [Fact]
    public void IsStoppedByWallsAndSteepSlopesAndSlidesAlong()
    {
        _ground.Box("wall", new Vector3(0, 2, 3), new Vector3(20, 4, 1));
        Walk(new Vector3(3, 0, 3), 2);
        // Motion along the wall is kept, 3 * 2 = 6, while z ends half a unit before the face at
        // 2.5.
        Assert.Equal(new Vector3(6, 0, 2), Place, new Near(0.1f));
        var cliff = _ground.Box("cliff", new Vector3(10, 1, 0), new Vector3(4, 0.2f, 20));
        cliff.Transform.LocalEuler = new Vector3(0, 0, 60);
        Walk(new Vector3(5, 0, 0), 2);
        Assert.Equal(0, Place.Y, 0.05f);
        Assert.InRange(Place.X, 8.9f, 9.1f);
    }

    [Fact]
    public void NeighbouringFloorsAreOneFloorAndCornersHoldStill()
    {
        // Tiles 1.1 long at a spacing of 1.1 touch without a gap; catching on a seam would leave z
        // short of 5 * 1.5 = 7.5.
        for (var i = 0; i < 10; i++) _ground.Box($"tile{i}", new Vector3(0, -0.9f, i * 1.1f), new Vector3(6, 2, 1.1f));
        Walk(new Vector3(0, 0, 5), 1.5f);
        Assert.Equal(7.5f, Place.Z, 0.1f);
        _ground.Box("left", new Vector3(-2, 2, 10), new Vector3(1, 4, 10));
        _ground.Box("front", new Vector3(0, 2, 10.5f), new Vector3(10, 4, 1));
        Walk(new Vector3(-5, 0, 5), 2);
        var corner = Place;
        Walk(new Vector3(-5, 0, 5), 1);
        Assert.Equal(corner, Place, new Near(0.001f));
    }

    [Fact]
    public void AJumpComesDownAndACrouchFitsUnderABeam()
    {
        _ground.Box("beam", new Vector3(0, 2.2f, 4), new Vector3(4, 2, 1));
        Walk(new Vector3(0, 0, 4), 2);
        Assert.InRange(Place.Z, 2.8f, 3.1f);
        (_walker.Height, _walker.Center) = (1, new Vector3(0, 0.5f, 0));
        // At height 1 the walker's top is below the beam's underside at 1.2, and the centre at 0.5
        // keeps its feet at 0.
        Walk(new Vector3(0, 0, 4), 1);
        Assert.Equal(0, Place.Y, 0.05f);
        Assert.InRange(Place.Z, 6, 7.2f);
        var top = 0f;
        for (var i = 0; i < 60; i++)
        {
            _walker.SimpleMove(Vector3.Zero);
            // The first ten frames push even when grounded, to get off the floor. Gravity builds
            // up in SimpleMove against this constant 5 a second, which gives a peak near 25 /
            // 19.62 = 1.27.
            if (i < 10 || !_walker.IsGrounded) _walker.Move(new Vector3(0, 5 * _ground.World.Time.Delta, 0));
            top = MathF.Max(top, Place.Y);
            _ground.Host.Step();
            if (i > 10 && _walker.IsGrounded) break;
        }

        Assert.InRange(top, 1, 1.6f);
    }

    /// <summary>Moves once a frame, as a controller does.</summary>
    private void Walk(Vector3 speed, float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds * 60); i++)
        {
            _ground.Host.Step();
            _walker.SimpleMove(speed);
        }
    }
}
