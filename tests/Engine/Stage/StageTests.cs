/*
 * Checks two choices that depend on where bodies stand: which one a press reaches, and which ones
 * are drawn. The first test taps through the host's Hand and notes who heard it; the second runs a
 * few frames and reads IsSeen of each renderer.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class StageTests
{
    [Fact]
    public void APressReachesTheNearestBodyThatTheInterfaceLeavesFree()
    {
        using var host = new HeadlessHost();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var heard = new List<string>();
        // The far one is made first and lies exactly behind the near one, so being first doesn't
        // help it.
        foreach (var (name, x, z) in (ReadOnlySpan<(string, float, float)>)[("far", 0, 20), ("near", 0, 10), ("right", 5, 10)])
        {
            var room = new SceneObject(name);
            room.AddComponent<Pointer>(p => p.Down += _ => heard.Add(name));
            // The body is a child and the Pointer sits on its parent, so a press has to find its
            // way up.
            var wall = new SceneObject("wall", room);
            wall.AddComponent<MeshRenderer>();
            wall.Transform.Position = new Vector3(x, 0, z);
        }

        var middle = host.World.Renderer.Size / 2;
        var right = camera.ToPixels(new Vector3(5, 0, 10));
        Assert.True(right.X > middle.X);
        host.Hand.Tap(middle);
        host.Hand.Tap(right.X, right.Y);
        // Near the corner there is no body, so nobody may hear this.
        host.Hand.Tap(10, 10);
        var canvas = new SceneObject("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        // The image now covers the middle, and the same tap that reached the near body before must
        // add nothing.
        canvas.AddComponent<Image>();
        host.Hand.Tap(middle);

        Assert.Equal(["near", "right"], heard);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void WhatIsOutsideThePictureIsDrawnOnlyIfItsShadowFallsIntoIt()
    {
        using var host = new HeadlessHost();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.Transform.Position, camera.Transform.Rotation) = (new Vector3(0, 20, 0), Angles.LookAlong(-Vector3.UnitY));
        new SceneObject("sun").AddComponent<DirectionalLight>().Transform.Rotation = Angles.LookAlong(new Vector3(1, -1, 0));
        var ground = Box("ground", Vector3.Zero, new Vector3(200, 0.1f, 200));
        // Half the width of the picture on the ground, 20 below the camera: height times the
        // tangent of half the angle gives the half height, and the picture's proportions make it
        // the half width.
        var edge = 20 * MathF.Tan(camera.FieldOfView / 2 * MathF.PI / 180) * host.World.Renderer.Size.X / host.World.Renderer.Size.Y;
        // The light falls at 45 degrees towards +X, so a shadow is as long as its body is high.
        // From 8 outside, the tower's 10 reach about 2 into the picture, while the low box's 1
        // falls short; beyond the other edge, shadows lead away.
        var sunward = Box("sunward tower", new Vector3(-edge - 8, 5, 0), new Vector3(1, 10, 1));
        var low = Box("low box on that side", new Vector3(-edge - 8, 0.5f, 0), Vector3.One);
        var beyond = Box("tower on the other side", new Vector3(edge + 10, 5, 0), new Vector3(1, 10, 1));
        host.Run(seconds: 0.1);

        Assert.Equal((true, true, false, false), (ground.IsSeen, sunward.IsSeen, low.IsSeen, beyond.IsSeen));
    }

    private static MeshRenderer Box(string name, Vector3 place, Vector3 size)
    {
        var box = new SceneObject(name).AddComponent<MeshRenderer>();
        (box.Transform.Position, box.Transform.LocalScale) = (place, size);
        return box;
    }
}
