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

    private static string? Held => ExtensionsBase.GetDatas<DataBlocks>(ReferenceType.Blocks)?.Current?.prefab;

    public void Dispose() => _host.Dispose();

    /// <summary>A wall, a window in it and a roof on top; then the roof comes off again.</summary>
    [Fact]
    public void AHouseFromAnEmptyFolder()
    {
        BeginEmpty();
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
        // A plan lies there again and has put its kind into the hand. What the player chooses counts there too, only windows are glass.
        TapOn(0.5f, 0, -0.5f);
        Assert.Equal("Prefabs/Blocks/brick", Game.Field[^1].Name);
        Choose(3);
        TapOn(1.5f, 0, -0.5f);
        Assert.Equal("Prefabs/Blocks/sand", Game.Field[^1].Name);
        Press(Key.Right);
        TapOn(-1.5f, 1, -0.5f);
        Assert.Equal("Prefabs/Blocks/glass", Game.Field[^1].Name);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void TapsBehindAWindowBuildNothing()
    {
        BeginEmpty();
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
        BeginEmpty();
        var middle = World.Renderer.Size / 2;
        _host.Hand.Drag(middle, middle + new Vector2(pixels, 0));
        _host.Run(0.2);
        Assert.Equal(blocks, Game.Field.Count);
    }

    /// <summary>A row begins in the cell that was pressed, also if the hand strays over its edge while it waits.</summary>
    [Fact]
    public void ARowBeginsWhereTheHandCameDown()
    {
        BeginEmpty();
        var camera = World.Find<Camera>()!;
        _host.Hand.Down(Pixel(0.97f));
        _host.Run(0.1);
        _host.Hand.Move(Pixel(1.1f));
        _host.Run(0.5);
        _host.Hand.Move(Pixel(3.5f));
        _host.Run(0.1);
        _host.Hand.Up();
        _host.Run(0.2);
        Assert.Equal([0, 1, 2, 3], Game.Field.Select(static block => (int)block.Transform.Position.X).Order());

        Vector2 Pixel(float x) => camera.ToPixels(new Vector3(x, 0, 0.5f)) is var pixel ? new Vector2(pixel.X, pixel.Y) : default;
    }

    /// <summary>However wildly one drags and turns the wheel, the field stays in sight; a notch up comes a little closer.</summary>
    [Fact]
    public void NobodyLosesTheField()
    {
        BeginEmpty();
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

    /// <summary>A newcomer finds a house begun and finishes it in rows; the next plan comes, and the view is down again.</summary>
    [Fact]
    public void AHouseThatWasBegunIsFinished()
    {
        _host.Run(2);
        var guide = World.Find<PlanGuide>()!;
        var cottage = guide.Current!;
        Assert.Equal(15, Game.Field.Count);
        Row(new Vector3(-2.5f, 0.95f, -0.5f), new Vector3(-1.5f, 0.95f, -0.5f));
        Assert.Equal(17, guide.Built);
        Row(new Vector3(0.5f, 0.95f, -0.5f), new Vector3(1.5f, 0.95f, -0.5f));
        Row(new Vector3(1.5f, 0.95f, 0.5f), new Vector3(1.5f, 0.95f, 0.5f));
        _host.Run(1.5);
        Assert.Equal((20, 1), (guide.Built, Game.Stage));
        foreach (var (place, _, _) in cottage.Cells)
            if (!Game.TryGetValue(place, out _)) Game.Build("Prefabs/Blocks/roof", place);
        _host.Run(1);
        Assert.Same(cottage, guide.Current);
        _host.Run(6);
        Assert.NotSame(cottage, guide.Current);
        Assert.Equal(0, Game.Stage);

        // A row that begins on what stands takes nothing away, a long press on one block does.
        World.Find<FixedCamera>()!.Frame(new Vector3(-3, 0, -1), new Vector3(2, 3, 3));
        _host.Run(3);
        Row(new Vector3(-2.5f, 1, -0.5f), new Vector3(-1.5f, 1, -0.5f));
        Assert.Equal(46, Game.Field.Count);
        Row(new Vector3(-2.5f, 1, -0.5f), new Vector3(-2.5f, 1, -0.5f));
        Assert.Equal(45, Game.Field.Count);
        _host.Restart();
        _host.Run(2);
        Assert.Equal(45, Game.Field.Count);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Walls go up in the player's own kind, and a roof is a roof. No plan begins on ground where he has built, while others are left.</summary>
    [Fact]
    public void PlansLeaveThePlayerHisOwn()
    {
        _host.Run(2);
        var guide = World.Find<PlanGuide>()!;
        var cottage = guide.Current!;
        for (var x = -2; x < 2; x++) Game.Build("Prefabs/Blocks/brick", new Vector3(x, 2, -4));
        Choose(3);
        Finish(1);
        Assert.Equal("Prefabs/Blocks/sand", Held);
        Finish(2);
        Assert.Equal("Prefabs/Blocks/roof", Held);
        Finish(3);
        _host.Run(7);
        Assert.Equal("plan_pond", guide.Current!.title);

        void Finish(int height)
        {
            foreach (var (place, _, _) in cottage.Cells.Where(cell => cell.Place.Y < height && !Game.TryGetValue(cell.Place, out _))) Game.Build("Prefabs/Blocks/brick", place);
            _host.Run(1.5);
        }
    }

    /// <summary>An idea is built once somebody can use it, not by any blocks: then evening falls, somebody walks there, and that is kept.</summary>
    [Fact]
    public void SomebodyCrossesTheBridge()
    {
        _host.Run(2);
        var guide = World.Find<PlanGuide>()!;
        foreach (var plan in guide.Object.GetComponentsInChildren<BlockPlan>().Take(3))
            foreach (var (place, kind, _) in plan.Cells)
                if (!Game.TryGetValue(place, out _)) Game.Build(kind == 5 ? "Prefabs/Blocks/glass" : "Prefabs/Blocks/sand", place);
        _host.Run(9);
        Assert.Equal("idea_bridge", guide.Idea!.title);

        foreach (var z in new[] { -10, -9 }) Game.Build("Prefabs/Blocks/brick", new Vector3(0, 1, z));
        for (var x = 5; x < 12; x++) Game.Build("Prefabs/Blocks/brick", new Vector3(x, 0, 10));
        _host.Run(1);
        Assert.Equal(0, guide.IdeasBuilt);

        Game.Build("Prefabs/Blocks/brick", new Vector3(0, 1, -8));
        _host.Run(1);
        Assert.Equal(1, guide.IdeasBuilt);
        Assert.True(World.Find<Evening>()!.IsFalling);
        Assert.InRange(World.Find<Newcomer>()!.Transform.Position.X, 0, 1);

        _host.Restart();
        _host.Run(2);
        Assert.Equal(1, World.Find<PlanGuide>()!.IdeasBuilt);
        Assert.True(World.Find<Newcomer>()!.Object.ActiveSelf);
        Assert.Empty(_host.Errors);
    }

    /// <summary>However large a thing is, the view that shows it keeps the field in sight.</summary>
    [Fact]
    public void TheWholeVillageFitsIntoThePicture()
    {
        BeginEmpty();
        World.Find<FixedCamera>()!.Frame(new Vector3(-11, 0, -12), new Vector3(12, 6, 9));
        _host.Run(4);
        var camera = World.Find<Camera>()!;
        foreach (var corner in new[] { new Vector3(-11, 0, -12), new Vector3(12, 0, 9), new Vector3(-11, 0, 9), new Vector3(12, 0, -12) })
        {
            var pixel = camera.ToPixels(corner);
            Assert.InRange(pixel.X, 0, World.Renderer.Size.X);
            Assert.InRange(pixel.Y, 0, World.Renderer.Size.Y);
        }
    }

    /// <summary>Whoever has only zoomed away is led back as near as before.</summary>
    [Fact]
    public void TheViewComesBackToThePlan()
    {
        _host.Run(5);
        var (view, guide) = (World.Find<FixedCamera>()!, World.Find<PlanGuide>()!);
        var near = view.zoomConstraints.current;
        view.zoomConstraints.current = view.zoomConstraints.min;
        guide.ShowPlan();
        _host.Run(5);
        Assert.Equal(near, view.zoomConstraints.current, 0.1f);
    }

    /// <summary>Without the house that waits for newcomers.</summary>
    private void BeginEmpty()
    {
        World.Find<PlanGuide>()!.Object.Destroy();
        _host.Run(2);
    }

    private void Row(Vector3 from, Vector3 to)
    {
        var camera = World.Find<Camera>()!;
        var (first, last) = (camera.ToPixels(from), camera.ToPixels(to));
        _host.Hand.Down(new Vector2(first.X, first.Y));
        _host.Run(0.5);
        _host.Hand.Move(new Vector2(last.X, last.Y));
        _host.Run(0.1);
        _host.Hand.Up();
        _host.Run(0.2);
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
