/*
 * Checks three habits of a view on the small scene that the stand sets up anew for each test:
 * which widgets it collects, when it catches the pointer, and how a widget's placement is read and
 * written. The tests change that scene first and then compare names, events or numbers with what
 * the view reports.
 */
using System.Numerics;
using UTTools;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ViewTests : IDisposable
{
    private readonly Stand _stand = new();

    public void Dispose() => _stand.Dispose();

    [Fact]
    public void WidgetsAreFoundByNameButNotThoseOfOtherViews()
    {
        var inner = new SceneObject("inner", _stand.View.Object, rect: true);
        inner.AddComponent<UTView>();
        new SceneObject("hidden", inner, rect: true).AddComponent<Image>();
        var both = new SceneObject("both", _stand.View.Object, rect: true);
        both.AddComponent<Image>();
        both.AddComponent<Text>();
        // Clearing both makes the next read collect the widgets again, now with the objects added
        // above.
        _stand.View.Widgets = null!;
        _stand.View.WidgetsDict = null;

        // The name "both" comes twice because that object carries an image and a text, each a
        // widget of its own; "hidden" lies under the inner view and is left out.
        Assert.Equal(["icon", "label", "both", "both"], _stand.View.Widgets.ConvertAll(static widget => widget.Name));
        Assert.True(_stand.View.GetWidget("both")!.IsText);
        Assert.Null(_stand.View.GetWidget("hidden"));
        Assert.Contains(_stand.Host.Lines, static line => line.Text.EndsWith("Can't find widget with name hidden", StringComparison.Ordinal));
    }

    [Fact]
    public void OnlyAViewWithListenersTakesThePointer()
    {
        var heard = new List<string>();
        var behind = _stand.View.Object.Parent!;
        behind.AddComponent<Image>();
        behind.AddComponent<Pointer>().Down += _ => heard.Add("behind");
        _stand.Host.Step();
        // Nobody listens to the view yet, so this tap reaches the object behind; the second tap
        // must not.
        _stand.Host.Hand.Tap(_stand.Icon.Object);
        _stand.View.OnPointerDownHandler += _ => heard.Add("press");
        _stand.View.OnViewEvent += (_, happening) => heard.Add(happening.ToString());
        _stand.Host.Hand.Tap(_stand.Icon.Object);
        Assert.Equal(["behind", "MouseDown", "press", "MouseUp", "Click"], heard);
    }

    [Fact]
    public void WidgetsKeepTheirPlaceWhenItIsWrittenBack()
    {
        var rect = _stand.Icon.Rect;
        _stand.View.Rect.LocalEuler = new Vector3(0, 0, 40);
        // Anchors off the centre and two nested rotations make any mix-up of local and outer
        // coordinates show as a shift.
        rect.AnchorMin = rect.AnchorMax = Vector2.One;
        rect.LocalEuler = new Vector3(0, 0, 10);
        var widget = _stand.View.GetWidget("icon")!;
        var before = rect.World;
        widget.Position = widget.Position;
        widget.Rotation = widget.Rotation;
        Assert.Equal(before.M11, rect.World.M11, 4);
        Assert.Equal(before.Translation, rect.World.Translation);

        widget.SetSize(new Vector2(30, 40), false);
        // With true the size is added: 30 - 5 gives 25, while 40 - 90 stops at 0.
        widget.SetSize(new Vector2(-5, -90), true);
        Assert.Equal(new Vector2(25, 0), rect.SizeDelta);
    }
}
