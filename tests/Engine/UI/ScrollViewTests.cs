using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.UI;

public sealed class ScrollViewTests : IDisposable
{
    private readonly Ui _ui = new();
    private readonly ScrollView _scroll;
    private readonly SceneObject _content;
    private readonly List<string> _heard = [];

    /// <summary>A view of 200 x 200 on a content of 1000 in height, which is one large button.</summary>
    public ScrollViewTests()
    {
        var view = _ui.Box("view", 0, 0, 200, 200);
        view.AddComponent<Clip>();
        _content = _ui.Box("content", 0, 0, 200, 1000, view);
        _ui.Listen(_content, _heard, PointerKind.Tap);
        _scroll = view.AddComponent<ScrollView>(s => s.Content = _content.Rect);
        _ui.Host.Step(2);
    }

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void ItStartsAtTheTopAndTakesAPositionBeforeItsRowsAreLaidOut()
    {
        _scroll.VerticalPosition = 1;
        _ui.Host.Step(2);
        Assert.Equal(200, _content.Rect.OnScreen().Max.Y, 1);

        _content.Rect.SizeDelta = new Vector2(200, 2000);
        _scroll.VerticalPosition = 0;
        _ui.Host.Step(2);
        Assert.Equal(0, _content.Rect.OnScreen().Min.Y, 1);
    }

    [Fact]
    public void ADragMovesTheContentAndDoesNotTap()
    {
        _scroll.VerticalPosition = 1;
        _ui.Host.Step(2);
        _ui.Hand.Drag(new Vector2(100, 20), new Vector2(100, 180));
        Assert.InRange(_content.Rect.OnScreen().Max.Y, 340, 500);
        Assert.Empty(_heard);

        _ui.Host.Run(3);
        var rest = _content.Rect.OnScreen().Max.Y;
        _ui.Host.Run(1);
        Assert.Equal(rest, _content.Rect.OnScreen().Max.Y);
        _ui.Hand.Tap(100, 100);
        Assert.Equal(["content Tap"], _heard);
    }

    [Fact]
    public void TheWheelScrollsAndTheContentComesBackFromBeyondItsEnd()
    {
        _scroll.VerticalPosition = 1;
        _ui.Host.Step(2);
        _ui.Hand.Move(new Vector2(100, 100));
        _ui.Hand.Wheel(-1);
        _ui.Host.Run(3);
        Assert.InRange(_content.Rect.OnScreen().Max.Y, 300, 350);

        _ui.Hand.Wheel(50);
        _ui.Host.Run(3);
        Assert.Equal(1, _scroll.VerticalPosition);
        Assert.Equal(200, _content.Rect.OnScreen().Max.Y, 1);
    }
}
