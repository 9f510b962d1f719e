/*
 * Checks what cameras draw and how they convert between the world and the picture, with a renderer
 * that counts bodies instead of showing them. Each test builds its scene in a fresh HeadlessHost,
 * whose Step draws a frame, and then reads the count or the computed places. The expected numbers
 * rest on a camera that starts at the origin and looks along +Z, and on a picture of 1920 by 1080.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class CameraTests
{
    [Fact]
    public void EachCameraSeesItsLayersAndWhatIsBeforeIt()
    {
        using var host = new HeadlessHost();
        var renderer = (CountingRenderer)host.World.Renderer;
        var camera = new SceneObject("camera").AddComponent<Camera>();
        SceneObject Box(Vector3 at, int layer = 0)
        {
            var box = new SceneObject("box") { Layer = layer };
            box.Transform.Position = at;
            box.AddComponent<MeshRenderer>();
            return box;
        }

        var ahead = Box(new Vector3(0, 0, 10));
        Box(new Vector3(0, 0, -10));
        Box(new Vector3(0, 0, 5), layer: 3);
        host.Step();
        // The box ahead and the one on layer 3; the third lies behind the camera.
        Assert.Equal(2, renderer.Bodies);

        // Mask has one bit for each layer: 1 is layer 0 alone, 1 << 3 is layer 3.
        camera.Mask = 1;
        host.Step();
        Assert.Equal(1, renderer.Bodies);
        Assert.True(ahead.GetComponent<MeshRenderer>()!.IsSeen);

        // A second one over it shows only its own layer; one that clears everything leaves nothing of the first.
        var hands = new SceneObject("hands").AddComponent<Camera>(over => (over.Depth, over.Clears, over.Mask) = (1, CameraClear.Depth, 1 << 3));
        host.Step();
        // One body from each camera. The second clears only depth, so the first stays the stage's
        // camera; once the second clears to the sky, it takes that role too.
        Assert.Equal(2, renderer.Bodies);
        Assert.Same(camera, host.World.Stage.Camera);
        hands.Clears = CameraClear.Sky;
        host.Step();
        Assert.Equal(1, renderer.Bodies);
        Assert.Same(hands, host.World.Stage.Camera);
        Assert.Empty(host.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlaceInThePictureLeadsBackToTheWorld(bool orthographic)
    {
        using var host = new HeadlessHost();
        var camera = new SceneObject("camera").AddComponent<Camera>(made => made.IsOrthographic = orthographic);
        camera.Transform.Position = new Vector3(3, 4, -5);
        camera.Transform.LocalEuler = new Vector3(20, -30, 0);
        var point = new Vector3(1, 2, 6);
        var pixels = camera.ToPixels(point);
        var (start, way) = camera.LineThrough(new Vector2(pixels.X, pixels.Y));

        // The cross product with a direction of length 1 is the distance of the point from the
        // line, wherever along it the point lies.
        var off = Vector3.Cross(Vector3.Normalize(way), point - start).Length();
        Assert.InRange(off, 0, 0.01f);
        Assert.True(pixels.Z > 0);
        // Z tells the side: a place three units behind the camera must come out negative, also
        // without perspective.
        Assert.True(camera.ToPixels(camera.Transform.Position - (camera.Transform.Forward * 3)).Z < 0);
    }

    /// <summary>
    /// A point far to the right stops 100 pixels before the edge, at 1920 - 100 = 1820. The last
    /// one is behind the camera, where plain projection would mirror it to the right (-1 / -10 is
    /// positive); it must wait at the left, at 100.
    /// </summary>
    [Theory]
    [InlineData(0, 10, true, 960, 540)]
    [InlineData(100, 10, false, 1820, 540)]
    [InlineData(-1, -10, false, 100, 540)]
    public void AMarkFollowsItsPointAndWaitsAtTheEdge(float x, float z, bool inside, float pixelX, float pixelY)
    {
        using var host = new HeadlessHost();
        new SceneObject("camera").AddComponent<Camera>();
        var canvas = new SceneObject("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        var mark = new SceneObject("mark", canvas, rect: true);
        // Without anything to follow, Offset alone is the place in the world.
        var follows = mark.AddComponent<FollowsPoint>(made => (made.Offset, made.EdgeMargin) = (new Vector3(x, 0, z), 100));
        host.Step();

        Assert.Equal(inside, follows.IsInside);
        Assert.InRange(Vector2.Distance(new Vector2(pixelX, pixelY), new Vector2(mark.Rect.Position.X, mark.Rect.Position.Y)), 0, 1);
    }
}
