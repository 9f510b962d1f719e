using System.Numerics;
using Varnok.Engine;
using Varnok.ZANTHE;
using Xunit;

namespace Varnok.Tests;

public sealed class BlocksTests : IDisposable
{
    private readonly HeadlessHost _host = new("blocks");

    private World World => _host.World;

    private FieldController Game => World.Find<FieldController>()!;

    public void Dispose() => _host.Dispose();

    /// <summary>A wall, a window in it and a roof on top; then the roof comes off again.</summary>
    [Fact]
    public void AHouseFromAnEmptyFolder()
    {
        _host.Run(2);
        TapOn(2.4f, 0, -0.6f);
        Assert.Equal(new Vector3(2, 0, -1), Assert.Single(Game.Field).Transform.Position);
        Choose(5);
        TapOn(-3.3f, 0, 1.5f);
        Assert.Equal(["Prefabs/Blocks/brick", "Prefabs/Blocks/glass"], Game.Field.Select(static block => block.Name));
        Assert.Equal(new Vector3(-4, 0, 1), Game.Field[1].Transform.Position);

        Press(Key.Right);
        Choose(6);
        TapOn(2.5f, 1, -0.5f);
        var roof = Game.Field[^1];
        Assert.Equal(new Vector3(2, 1, -1), roof.Transform.Position);
        Assert.Equal(0.5f, Alpha(Game.Field[0]));
        Assert.Equal("2", World.FindByName("present")!.GetComponent<Text>()!.Value);
        Press(Key.E);
        Assert.Equal(1, Alpha(Game.Field[0]));

        // The roof is in the way of nothing below it.
        Press(Key.Left);
        TapOn(2.5f, 0.9f, -0.5f);
        Assert.Equal(["Prefabs/Blocks/glass", "Prefabs/Blocks/roof"], Game.Field.Select(static block => block.Name));
        Press(Key.Right);
        TapOn(2.5f, 1.5f, -0.5f);
        Assert.False(roof.ActiveSelf);
        TapOn(5.5f, 1, 0.5f);
        Assert.Same(roof, Game.Field[^1]);

        _host.Restart();
        _host.Run(2);
        Assert.Equal([new Vector3(-4, 0, 1), new Vector3(5, 1, 0)], Game.Field.Select(static block => block.Transform.Position));
        // The roof is still in the hand.
        TapOn(0.5f, 0, -0.5f);
        Assert.Equal("Prefabs/Blocks/roof", Game.Field[^1].Name);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void TapsBehindAWindowBuildNothing()
    {
        _host.Run(2);
        _host.Hand.Tap(World.FindByName("settings")!);
        _host.Run(0.5);
        TapOn(0.5f, 0, 0.5f);
        Press(Key.Right);
        Press(Key.Tab);
        Assert.Empty(Game.Field);
        Assert.Equal(0, Game.Stage);
        Assert.True(Game.plane!.ActiveSelf);
    }

    /// <summary>A hand that trembles while it clicks builds all the same; one that drags only turns the view.</summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(60, 0)]
    public void AClickThatStraysALittleBuilds(int pixels, int blocks)
    {
        _host.Run(2);
        var middle = World.Renderer.Size / 2;
        _host.Hand.Drag(middle, middle + new Vector2(pixels, 0));
        _host.Run(0.2);
        Assert.Equal(blocks, Game.Field.Count);
    }

    /// <summary>Who lets go beside the field, where no tap counts, has ended the drag all the same: the next click builds.</summary>
    [Fact]
    public void ADragThatEndsBesideTheFieldCostsNoClick()
    {
        _host.Run(2);
        var middle = World.Renderer.Size / 2;
        _host.Hand.Drag(middle, middle with { X = 10 });
        _host.Run(0.2);
        _host.Hand.Move(middle);
        _host.Run(0.2);
        _host.Hand.Tap(middle.X, middle.Y);
        _host.Run(0.2);
        Assert.Single(Game.Field);
    }

    /// <summary>The first picture shows the whole field, and each of its corners can be built on.</summary>
    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1024, 768)]
    [InlineData(700, 1100)]
    public void WhatShowsCanBeBuiltOn(int width, int height)
    {
        World.Renderer = new CountingRenderer(new Vector2(width, height));
        _host.Run(2);
        foreach (var (x, z) in new[] { (-11.5f, -11.5f), (11.5f, -11.5f), (-11.5f, 11.5f), (11.5f, 11.5f) }) TapOn(x, 0, z);
        Assert.Equal(4, Game.Field.Count);
    }

    /// <summary>The board is a little thick: a tap on its front edge means the first row.</summary>
    [Fact]
    public void NobodyBuildsBesideTheField()
    {
        _host.Run(2);
        TapOn(0.5f, -0.05f, -12);
        Assert.Equal(new Vector3(0, 0, -12), Assert.Single(Game.Field).Transform.Position);
    }

    /// <summary>The hand that rests on a new block doesn't paint it red; once it has moved it sees what a tap would take.</summary>
    [Fact]
    public void ANewBlockIsSeenAsItIs()
    {
        _host.Run(2);
        var mark = World.FindByName("mark")!.GetComponent<ModelRenderer>()!;
        var middle = World.Renderer.Size / 2;
        _host.Hand.Move(middle);
        _host.Run(0.1);
        Assert.True(mark.IsVisible);
        _host.Hand.Tap(middle.X, middle.Y);
        _host.Run(0.5);
        Assert.False(mark.IsVisible);
        _host.Hand.Move(middle + new Vector2(0, 20));
        _host.Run(0.1);
        Assert.True(mark.IsVisible);
    }

    /// <summary>However wildly one drags and turns the wheel, the field stays in sight; a notch up comes a little closer.</summary>
    [Fact]
    public void NobodyLosesTheField()
    {
        _host.Run(2);
        var camera = World.Find<Camera>()!.Transform;
        var middle = World.Renderer.Size / 2;
        var far = camera.Position.Y;
        _host.Hand.Wheel(1);
        Assert.InRange(camera.Position.Y, far * 0.7f, far * 0.95f);

        _host.Hand.Hold(Key.MouseRight);
        for (var i = 0; i < 40; i++) _host.Hand.Drag(middle - new Vector2(200, 100), middle + new Vector2(200, 100));
        _host.Hand.Release(Key.MouseRight);
        var place = World.Find<FixedCamera>()!.Transform.Position;
        Assert.InRange(MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Z)), 5, 14);
        Assert.Empty(Game.Field);
    }

    private static float Alpha(SceneObject block) => block.GetComponentInChildren<StageBody>()!.Color.A;

    private void Choose(int kind)
    {
        _host.Hand.Tap(World.FindByName("tiles")!.Children[kind]);
        _host.Run(0.3);
    }

    private void Press(Key key)
    {
        _host.Hand.Press(key);
        _host.Run(1);
    }

    private void TapOn(float x, float y, float z)
    {
        var pixel = World.Find<Camera>()!.ToPixels(new Vector3(x, y, z));
        _host.Hand.Tap(pixel.X, pixel.Y);
        _host.Run(0.5);
    }
}
