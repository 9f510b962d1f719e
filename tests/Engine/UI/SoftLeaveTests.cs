using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class SoftLeaveTests : IDisposable
{
    private readonly Ui _ui = new();
    private readonly Eye _eye = new();
    private readonly List<string> _heard = [];
    private readonly SceneObject _page;
    private readonly SceneObject _window;

    public SoftLeaveTests()
    {
        _ui.Host.World.Renderer = _eye;
        Plain("behind", 100, _ui.Root);
        _page = _ui.Box("page", 0, 0, 400, 400);
        _window = Plain("window", 200, _page);
        _window.AddComponent<SoftLeave>();
        _window.AddComponent<Clip>();
        Plain("inside", 50, _window);
        Plain("front", 300, _ui.Root);
        _ui.Host.Step(2);
    }

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void WhatIsHiddenIsGoneAtOnceAndOnlyItsLookFades()
    {
        Assert.Equal([100, 200, 50, 300], _eye.Widths);
        _window.SetActive(false);
        _ui.Hand.Tap(20, 20);
        Assert.Equal(["behind Tap"], _heard);

        // Still between what lay below and above it, fainter and smaller.
        Assert.Equal(4, _eye.Widths.Length);
        Assert.Equal((100, 300), (_eye.Widths[0], _eye.Widths[3]));
        Assert.InRange(_eye.Widths[1], 180, 199);
        Assert.InRange(_eye.Alphas[1], 100, 250);
        Assert.Equal([255, 255], [_eye.Alphas[0], _eye.Alphas[3]]);

        _ui.Host.Run(0.2);
        Assert.Equal([100, 300], _eye.Widths);
    }

    [Fact]
    public void WhatComesBackShowsOnce()
    {
        _window.SetActive(false);
        _ui.Host.Step();
        _window.SetActive(true);
        _ui.Host.Step();
        Assert.Equal([100, 200, 50, 300], _eye.Widths);
    }

    [Theory]
    [InlineData("the page is hidden")]
    [InlineData("the window is destroyed")]
    [InlineData("the screen has another size")]
    [InlineData("it was never seen")]
    public void NothingStaysWhen(string what)
    {
        if (what == "it was never seen")
        {
            _window.SetActive(false);
            _ui.Host.Run(0.2);
            _window.SetActive(true);
        }

        if (what == "the page is hidden") _page.SetActive(false);
        else if (what == "the window is destroyed") _window.Destroy();
        else _window.SetActive(false);
        if (what == "the screen has another size") _eye.Size = new Vector2(1080, 1920);
        _ui.Host.Step();
        Assert.Equal(2, _eye.Widths.Length);
    }

    private SceneObject Plain(string name, float width, SceneObject parent)
    {
        var box = _ui.Box(name, 0, 0, width, 100, parent);
        box.AddComponent<Paint>();
        _ui.Listen(box, _heard, PointerKind.Tap);
        if (name == "front") box.Rect.AnchoredPosition = new Vector2(0, 200);
        return box;
    }

    private sealed class Paint : Component, IDrawable
    {
        public void Draw(DrawList list) => list.Quad(null, Rect.World, Rect.Rect, Color.White);
    }

    /// <summary>Sees how wide and how faint each quad of the last frame is.</summary>
    private sealed class Eye : IRenderer
    {
        public IImages Images { get; } = new NoImages();
        public Vector2 Size { get; set; } = new(1920, 1080);
        public string CardName => "none";
        public int[] Widths { get; private set; } = [];
        public int[] Alphas { get; private set; } = [];

        public void Draw(DrawList list)
        {
            var quads = list.Vertices.ToArray().Chunk(4).ToArray();
            Widths = [.. quads.Select(static quad => (int)MathF.Round(quad[1].Position.X - quad[0].Position.X))];
            Alphas = [.. quads.Select(static quad => (int)(quad[0].Color >> 24))];
        }
    }
}
