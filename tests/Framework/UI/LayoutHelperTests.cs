/*
 * Checks layout components by the numbers they produce: the cells of a grid, the stops of a pager,
 * the drawing order of an item, and the scale of the interface. Sizes are set by hand, and the
 * host usually steps before the results are read.
 */
using System.Numerics;
using Varnok.Engine;
using Wimbre.UI;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class LayoutHelperTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void GridCellsFillTheWidthAndObeyTheRows()
    {
        var grid = _stage.Add<GridLayout>(static g => (g.Columns, g.Padding, g.Spacing) = (4, new Vector4(10, 5, 10, 5), new Vector2(20, 20)));
        grid.Rect.Size = new Vector2(1000, 300);
        grid.Object.AddComponent<GridAutoLayout>();
        _stage.Host.Step(2);
        Assert.Equal(new Vector2(236), grid.CellSize);

        grid.GetComponent<GridAutoLayout>()!.maxRows = 2;
        // With two rows at most the height of 300 limits the cell, which shrinks from 236 to 136
        // although the width grows.
        grid.Rect.Size = new Vector2(1001, 300);
        _stage.Host.Step(2);
        Assert.Equal(new Vector2(136), grid.CellSize);
    }

    /// <summary>
    /// Ten items in 1000 are 100 wide each, and a view of 375 leaves 625 to scroll. Item 4, counted
    /// from zero, has its middle at 450, so (450 - 187.5) / 625 = 0.42. Items 1 and 8 lie too near
    /// the ends to be centred and stop at 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(8, 1)]
    [InlineData(1, 0)]
    [InlineData(4, 0.42f)]
    public void PagerStopsWithAWholeItemInItsMiddle(int item, float position)
    {
        var view = _stage.Add<ScrollView>(static v => (v.Horizontal, v.Vertical) = (true, false));
        view.Rect.Size = new Vector2(375, 100);
        var content = new SceneObject("content", view.Object, rect: true);
        content.Rect.Size = new Vector2(1000, 100);
        view.Content = content.Rect;
        var pager = view.Object.AddComponent<DragSnapper>(static p => p.itemCount = 10);
        _stage.Host.Step(2);
        pager.Snap(5);
        _stage.Host.Step();
        pager.SetItem(item);
        _stage.Host.Run(1);
        Assert.Equal(position, view.HorizontalPosition, 3);
    }

    [Fact]
    public void LowerItemsAreDrawnOverThoseBehind()
    {
        var item = new SceneObject("item", _stage.Hub.Object, rect: true);
        item.Rect.AnchoredPosition = new Vector2(0, _stage.Hub.Rect.Size.Y / 2);
        var canvas = item.AddComponent<Canvas>();
        item.AddComponent<ItemCanvasOrder>();
        _stage.Host.Step(2);
        Assert.Equal(60, canvas.SortingOrder);
    }

    [Fact]
    public void InterfaceTurnsWithTheScreen()
    {
        var canvas = new SceneObject("canvas", null, rect: true).AddComponent<Canvas>(static c => c.Scaling = CanvasScaling.Pixels);
        var helper = _stage.Add<CanvasMonoHelper>(h => h.canvasScaler = canvas);
        // Checked before a step, so the helper must have set these while it was added.
        Assert.Equal((new Vector2(1920, 1080), 1f), (helper.ReferenceResolution, canvas.ScaleFactor));
        Assert.Equal(new Vector2(1920, 1080), helper.Rect.SizeDelta);
        _stage.Host.World.Renderer = new CountingRenderer(new Vector2(540, 960));
        _stage.Host.Step(2);
        // A screen taller than wide swaps the reference to 1080 by 1920, and 540 / 1080 gives the
        // scale 0.5.
        Assert.Equal((new Vector2(1080, 1920), 0.5f), (helper.ReferenceResolution, canvas.ScaleFactor));
    }
}
