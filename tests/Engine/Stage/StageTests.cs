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
        foreach (var (name, x, z) in (ReadOnlySpan<(string, float, float)>)[("far", 0, 20), ("near", 0, 10), ("right", 5, 10)])
        {
            var room = new SceneObject(name);
            room.AddComponent<Pointer>(p => p.Down += _ => heard.Add(name));
            var wall = new SceneObject("wall", room);
            wall.AddComponent<MeshRenderer>();
            wall.Transform.Position = new Vector3(x, 0, z);
        }

        var middle = host.World.Renderer.Size / 2;
        var right = camera.ToPixels(new Vector3(5, 0, 10));
        Assert.True(right.X > middle.X);
        host.Hand.Tap(middle);
        host.Hand.Tap(right.X, right.Y);
        host.Hand.Tap(10, 10);
        var canvas = new SceneObject("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Image>();
        host.Hand.Tap(middle);

        Assert.Equal(["near", "right"], heard);
        Assert.Empty(host.Errors);
    }
}
