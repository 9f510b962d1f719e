/*
 * Draws into a DrawList without a graphics device and reads back its vertices, commands and clips.
 * The constructor begins a frame of 1000 by 500, and clips and alpha values are pushed and popped
 * around the draw calls that they affect. A quad takes four vertices, which is why the tests cut
 * the vertex list into chunks of four.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class DrawListTests
{
    private static readonly Matrix4x4 Here = Matrix4x4.Identity;
    private static readonly Rect Unit = new(0, 0, 100, 100);

    private readonly DrawList _list = new(new NoImages());

    public DrawListTests() => _list.Begin(new Vector2(1000, 500));

    /// <summary>
    /// Encloses the vertices drawn since the last Begin. Something must have been drawn, as the
    /// start values would otherwise give a rectangle turned inside out.
    /// </summary>
    private Rect Bounds()
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var vertex in _list.Vertices) (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        return new Rect(min, max - min);
    }

    /// <summary>
    /// The first quad lies left of the view, the second outside the clip, and the third inside a
    /// nested clip that does not overlap the outer one.
    /// </summary>
    [Fact]
    public void WhatNobodySeesIsLeftOut()
    {
        _list.Quad(null, Here, new Rect(-200, 0, 100, 100), Color.White);
        _list.PushClip(Here, new Rect(300, 300, 100, 100));
        _list.Quad(null, Here, Unit, Color.White);
        _list.PushClip(Here, Unit);
        _list.Quad(null, Here, Unit, Color.White);
        _list.PopClip();
        Assert.Equal(0, _list.QuadCount);

        // Overlaps the clip from 350 to 400, so it is kept. Its command refers to clip 0, while
        // the quad after the last pop has -1, meaning no clip.
        _list.Quad(null, Here, new Rect(350, 350, 100, 100), Color.White);
        _list.PopClip();
        _list.Quad(null, Here, Unit, Color.White);
        Assert.Equal([0, -1], _list.Commands.ToArray().Select(run => run.Clip));
    }

    /// <summary>
    /// The clip is scaled by 2, turned by 90 degrees and moved. Its far corner (100, 40) becomes
    /// (200, 80), then (-80, 200), and ends at (420, 300).
    /// </summary>
    [Fact]
    public void ATurnedClipMeasuresInItsOwnUnits()
    {
        var place = Matrix4x4.CreateScale(2) * Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(500, 100, 0);
        _list.PushClip(place, new Rect(0, 0, 100, 40), 5);
        _list.Quad(null, Here, new Rect(0, 0, 1000, 500), Color.White);

        var clip = _list.ClipAt(0);
        var corner = Vector3.Transform(new Vector3(100, 40, 0), place);
        // ToLocal measures from the centre of the clip and undoes the scale, so the corner of a
        // 100 by 40 rectangle lies at (50, 20).
        Assert.Equal(50, Vector2.Transform(new Vector2(corner.X, corner.Y), clip.ToLocal).X, 2);
        Assert.Equal(20, Vector2.Transform(new Vector2(corner.X, corner.Y), clip.ToLocal).Y, 2);
        // In the view the turned clip spans 40 * 2 across and 100 * 2 upwards.
        Assert.Equal(80, clip.Bounds.Width, 2);
        Assert.Equal(200, clip.Bounds.Height, 2);
    }

    [Fact]
    public void FaintnessMultipliesAndAddedLightCoversNothing()
    {
        _list.PushAlpha(0.5f);
        _list.PushAlpha(0.5f);
        _list.Quad(null, Here, Unit, Color.White);
        _list.PopAlpha();
        _list.Quad(null, Here, Unit, Color.White, additive: true);
        _list.PopAlpha();
        _list.Quad(null, Here, Unit, Color.White);

        // Colour is multiplied by alpha: 0.5 * 0.5 * 255 rounds to 0x40 in all four bytes. The
        // additive quad has 0x80 in its colours but 0 in the top byte, alpha, so it adds light
        // without hiding what lies behind.
        Assert.Equal([0x40404040u, 0x00808080u, 0xFFFFFFFFu], _list.Vertices.ToArray().Chunk(4).Select(quad => quad[0].Color));
    }

    /// <summary>
    /// The angle 90 points upwards. A clockwise quarter from there fills the upper right, with its
    /// least corner at (50, 50), the other way the upper left; a clockwise half fills the right
    /// side.
    /// </summary>
    [Theory]
    [InlineData(0.25f, true, 50, 50)]
    [InlineData(0.25f, false, 0, 50)]
    [InlineData(0.5f, true, 50, 0)]
    public void AFanSweepsFromItsAngle(float share, bool clockwise, float x, float y)
    {
        _list.Fan(null, Here, Unit, share, 90, clockwise, Color.White);

        var area = 0f;
        foreach (var corners in _list.Vertices.ToArray().Chunk(4))
        {
            // Half the cross product is the area of the triangle on the first three corners. The
            // sum must be the given share of 100 * 100, or 2500 for a quarter.
            Vector2 a = corners[1].Position - corners[0].Position, b = corners[2].Position - corners[0].Position;
            area += MathF.Abs((a.X * b.Y) - (a.Y * b.X)) / 2;
        }

        Assert.Equal(share * 10000, area, 0);
        Assert.Equal(x, Bounds().Min.X, 2);
        Assert.Equal(y, Bounds().Min.Y, 2);
    }

    /// <summary>
    /// The list has to remember where a text stood in the frame before. At 200.7 it is new and gets
    /// a whole pixel, at 201.1 it has moved and keeps the 0.1, and at 201.1 again it is at rest and
    /// snaps back.
    /// </summary>
    [Fact]
    public void ATextAtRestStandsOnWholePixelsAndOneThatMovesGlides()
    {
        var layout = TextLayout.Build("Ahoy", new TextStyle(24) { Outline = 2, Shadow = new Vector2(0, -2) });
        float[] ways = [0.7f, 1.1f, 1.1f];
        float[] expected = [0, 0.1f, 0];
        foreach (var (way, fraction) in ways.Zip(expected))
        {
            // Starts the next frame on the same list; a new list would have no earlier place to
            // compare with.
            _list.Begin(new Vector2(1000, 500));
            _list.Text(layout, Matrix4x4.CreateTranslation(100.3f, 200 + way, 0), Vector2.Zero, Color.White);
            // Four letters, each drawn three times: as shadow, as outline and as the letter
            // itself.
            Assert.Equal(3 * 4, _list.QuadCount);
            Assert.All(_list.Vertices.ToArray().Chunk(4), quad => Assert.Equal(fraction, quad[0].Position.Y - MathF.Floor(quad[0].Position.Y), 3));
        }
    }
}
