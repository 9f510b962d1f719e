/*
 * Checks where layouts, fitters and canvases put their boxes, in pixels with Y pointing up. Each
 * test builds a small tree with Ui.Box, sets the components, lets the host do one step and
 * compares the rectangles on the screen. One step has to be enough: a layout that needs a second
 * frame to settle fails here. Two tests read results without any step, because those must be right
 * at once.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class LayoutTests
{
    [Fact]
    public void AColumnFitsItsContentAndFollowsTheOrderOfItsChildren()
    {
        using var ui = new Ui();
        var column = ui.Box("column", 100, 100, 300, 10);
        // Y of the padding is the space below and W the space above, as the numbers further down
        // show.
        column.AddComponent<VerticalLayout>(l => (l.Padding, l.Spacing, l.ExpandWidth) = (new Vector4(10, 20, 10, 30), 5, true));
        column.AddComponent<ContentSizeFitter>(f => f.FitHeight = true);
        var first = ui.Box("first", 0, 0, 50, 40, column);
        var second = ui.Box("second", 0, 0, 50, 60, column);
        var hidden = ui.Box("hidden", 0, 0, 50, 500, column);
        // An inactive child must count neither with its height of 500 nor with a spacing.
        hidden.SetActive(false);

        ui.Host.Step();

        Assert.Equal(new Vector2(300, 20 + 30 + 40 + 60 + 5), column.Rect.Size);
        // The first child is on top: above the padding of 20 come the second with 60 and the
        // spacing of 5. The width is 300 less 10 on either side.
        Assert.Equal(new Rect(110, 120 + 60 + 5, 280, 40), first.Rect.OnScreen());
        Assert.Equal(new Rect(110, 120, 280, 60), second.Rect.OnScreen());

        // Moved to the front, the second takes the top and the first sinks to the lower padding.
        second.SiblingIndex = 0;
        ui.Host.Step();
        Assert.Equal(new Rect(110, 120, 280, 40), first.Rect.OnScreen());
    }

    /// <summary>Items of a list are often made long after their screen.</summary>
    [Fact]
    public void WhatIsMadeOnAnUprightScreenTakesItsUprightPlace()
    {
        using var ui = new Ui();
        var screen = new SceneObject("screen", ui.Box("window", 0, 0, 540, 800), rect: true);
        screen.AddComponent<UprightScreen>(s => s.Least = new Vector2(540, 800));
        ui.Host.Step();

        var late = ui.Box("late", 0, 0, 10, 10, screen);
        late.AddComponent<UprightPlace>(p => p.OffsetMin = new Vector2(40, 100));

        // No step since it was made. The offset moves only the lower left corner, so 540 by 800
        // leaves 500 by 700, and the 10 by 10 it was made with no longer matters.
        Assert.Equal(new Rect(40, 100, 500, 700), late.Rect.OnScreen());
    }

    [Fact]
    public void ARowGivesWhatIsLeftToTheFlexibleChild()
    {
        using var ui = new Ui();
        var row = ui.Box("row", 0, 0, 400, 50);
        // With ControlWidth the row sets the widths itself; the 1 the children were made with
        // doesn't count.
        row.AddComponent<HorizontalLayout>(l => (l.ControlWidth, l.ExpandHeight) = (true, true));
        var fixedWidth = ui.Box("fixed", 0, 0, 1, 1, row);
        fixedWidth.AddComponent<LayoutElement>(e => e.PreferredWidth = 100);
        var flexible = ui.Box("flexible", 0, 0, 1, 1, row);
        // Wants nothing for itself, so all of 400 - 100 = 300 comes from its flexible share.
        flexible.AddComponent<LayoutElement>(e => (e.PreferredWidth, e.FlexibleWidth) = (0, 1));

        ui.Host.Step();

        Assert.Equal(new Rect(0, 0, 100, 50), fixedWidth.Rect.OnScreen());
        Assert.Equal(new Rect(100, 0, 300, 50), flexible.Rect.OnScreen());
    }

    [Fact]
    public void ATextGivesWayInARowThatIsTooShort()
    {
        using var ui = new Ui();
        var row = ui.Box("row", 0, 0, 200, 50);
        row.AddComponent<HorizontalLayout>(l => l.ControlWidth = true);
        var icon = ui.Box("icon", 0, 0, 1, 1, row);
        icon.AddComponent<LayoutElement>(e => e.PreferredWidth = 60);
        ui.Box("text", 0, 0, 1, 50, row).AddComponent<Text>(t => (t.Wrap, t.Value) = (false, "A text that is wider than the row"));

        ui.Host.Step();

        Assert.Equal(60, icon.Rect.Size.X);
        // What the icon leaves of the row, 200 - 60. The whole shortage falls on the text,
        // although it may not wrap.
        Assert.Equal(140, row.Children[1].Rect.Size.X, 2);
    }

    /// <summary>
    /// With 0 columns the width decides: three cells and two gaps take 320 of the 340, and a fourth
    /// would need 430.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 3)]
    public void AGridTakesItsColumnsOrAsManyAsFit(int columns, int inFirstRow)
    {
        using var ui = new Ui();
        var grid = ui.Box("grid", 0, 0, 340, 400);
        grid.AddComponent<GridLayout>(g => (g.CellSize, g.Spacing, g.Columns) = (new Vector2(100, 80), new Vector2(10, 10), columns));
        var cells = Enumerable.Range(0, 5).Select(i => ui.Box($"cell{i}", 0, 0, 1, 1, grid)).ToList();

        ui.Host.Step();

        Assert.Equal(inFirstRow, cells.Count(c => c.Rect.OnScreen().Max.Y == 400));
        // The first cell that no longer fits starts the second row at the left: 80 down for the
        // first row, then 10 of spacing and its own 80.
        Assert.Equal(new Rect(0, 400 - 80 - 90, 100, 80), cells[inFirstRow].Rect.OnScreen());
    }

    [Fact]
    public void AFitterMakesRoomForAWrappedTextInTheSameFrame()
    {
        using var ui = new Ui();
        var column = ui.Box("column", 0, 0, 300, 10);
        column.AddComponent<VerticalLayout>(l => (l.ControlHeight, l.ExpandWidth) = (true, true));
        column.AddComponent<ContentSizeFitter>(f => f.FitHeight = true);
        var text = ui.Box("text", 0, 0, 1, 1, column).AddComponent<Text>();
        text.Value = "One line that is by far too long for a narrow column and therefore has to be broken";

        // Within this one step the width must be settled before the text can wrap, and the wrapped
        // text before the column knows its height.
        ui.Host.Step();

        Assert.True(text.Layout.Lines.Length > 2);
        // The text kept the size of its style, so the column grew and the text didn't shrink.
        Assert.Equal(text.Look.Size, text.Layout.Style.Size);
        Assert.Equal(MathF.Ceiling(text.Layout.Size.Y), column.Rect.Size.Y);
    }

    [Fact]
    public void ATextShrinksRatherThanLeaveItsBox()
    {
        using var ui = new Ui();
        var text = ui.Box("text", 0, 0, 120, 40).AddComponent<Text>();
        text.Style = "title";
        text.Value = "Weltumsegelung";

        Assert.InRange(text.Layout.Size.X, 60, 120);
        // The size is worked out again from the style for each text, so a short one isn't stuck
        // with the small size of the long one.
        text.Value = "Ei";
        Assert.True(text.Layout.Style.Size > 30);
    }

    /// <summary>
    /// The scales are measured against 1920 by 1080. Fit takes the smaller ratio, 960 / 1920 = 0.5
    /// and not 1080 / 1080; Match at 1 goes by the height alone, 2160 / 1080 = 2; Pixels never
    /// scales.
    /// </summary>
    [Theory]
    [InlineData(CanvasScaling.Fit, 960, 1080, 0.5f)]
    [InlineData(CanvasScaling.Match, 1920, 2160, 2f)]
    [InlineData(CanvasScaling.Pixels, 960, 540, 1f)]
    public void ACanvasScalesWithTheWindow(CanvasScaling scaling, int width, int height, float scale)
    {
        using var ui = new Ui();
        (ui.Canvas.Scaling, ui.Canvas.Match) = (scaling, 1);
        var corner = ui.Box("corner", 0, 0, 10, 10);
        // Tied to the upper right with its own upper right corner, the box touches the window's
        // corner only if the canvas covers the whole window at that scale.
        corner.Rect.AnchorMin = corner.Rect.AnchorMax = corner.Rect.Pivot = Vector2.One;
        ((CountingRenderer)ui.Host.World.Renderer).Size = new Vector2(width, height);

        ui.Host.Step();

        Assert.Equal(scale, ui.Canvas.ScaleFactor, 4);
        Assert.Equal(new Vector2(width, height), corner.Rect.OnScreen().Max);
        Assert.Equal(new Vector2(10 * scale), corner.Rect.OnScreen().Size);
    }
}
