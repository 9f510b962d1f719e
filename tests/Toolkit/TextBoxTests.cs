/*
 * Checks how UTTextBox turns marked-up text into links, pictures and lines, how its way back works
 * and how it takes its settings from a bag. The constructor opens the Levels page and steps the
 * host before it looks for the box. Tests then hand over pages through Show or Setup and read
 * currentPage, the stack or the laid-out text; objects on screen are looked at after time has
 * passed.
 */
using System.Numerics;
using UTTools;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class TextBoxTests : IDisposable
{
    private readonly HeadlessHost _host = new("brain");
    private readonly UTTextBox _box;

    public TextBoxTests()
    {
        _host.Run(1);
        Pages.Open(Page.Levels);
        _host.Step(2);
        _box = _host.World.Find<UTTextBox>()!;
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// NewPage also puts the id on the stack, so pages shown one after another form a way back.
    /// </summary>
    private UTTextBoxPage Show(string text, string id = "test")
    {
        _box.NewPage(new UTTextBoxPage(id, "Title", text, "cup"));
        return _box.currentPage!;
    }

    [Fact]
    public void LinkThatRunsOverTheLinesEndCanBePressedOnBothLines()
    {
        // Thirty words are too wide for one line, which forces the link to break. The doubled
        // braces below are C# escapes: the box receives {,long long ...,training}.
        var words = string.Join(' ', Enumerable.Repeat("long", 30));
        var page = Show($"Before | it {{,{words},training}} and after");
        Assert.True(page.Links.Count >= 2);
        Assert.Equal(page.Links.ConvertAll(static _ => "training"), page.Links.ConvertAll(static link => link.tag));
        // The first piece starts after the words before it, the second at the left edge of a lower
        // line. Y grows downwards in these positions.
        Assert.True(page.Links[0].position.X > 0 && page.Links[1].position.X == 0 && page.Links[1].position.Y > page.Links[0].position.Y);
        Assert.Contains('|', page.Text);

        _host.Run(0.5);
        // Link1 is the second piece; pressing it alone must lead to the same page as the first
        // would.
        _host.Hand.Tap(_host.World.FindByName("Link1")!);
        Assert.Equal(["test", "training"], _box.stack);
    }

    [Fact]
    public void PicturesKeepTheirRoomAndLinesLieBetweenTheText()
    {
        // The doubled backslash passes the two characters \ and n to the box, which has to make a
        // line break of them.
        var page = Show("Tea {cup,hot}\\n{-}\\nnext");
        var picture = Assert.Single(page.Images);
        var room = page.Text.IndexOf("hot", StringComparison.Ordinal);
        var layout = TextLayout.Build(page.Text, _box.textLabel!.Look, _box.textLabel.Rect.Size.X);
        // The text after the picture must start no further left than the picture's own left edge
        // plus its width.
        Assert.True(layout.Caret(room).Min.X >= picture.position.X + _box.ImageSize);
        var between = Assert.Single(page.Separators);
        Assert.InRange(between, -layout.Lines[0].Box.Min.Y, -layout.Lines[2].Box.Max.Y);
    }

    [Theory]
    [InlineData("an open { brace")]
    [InlineData("a closing } one")]
    [InlineData("} and {")]
    public void SingleBracesAreText(string text) => Assert.Equal(text, Show(text).Text);

    [Fact]
    public void WayBackEndsAtTheFirstPageAndNothingOfTheOldPageStays()
    {
        Show("{,x,b}", "a");
        Show("plain", "b");
        _host.Step(2);
        Assert.Null(_host.World.FindByName("Link0"));
        _box.Back();
        // The first Back returns from "b" to "a"; the second finds no earlier page and must change
        // nothing. The same goes for the unknown id after it.
        _box.Back();
        _box._SetPage("nobody knows it");
        Assert.Equal(["a"], _box.stack);
        _host.Step(2);
        Assert.Single(_box.View!.Children);
        _box.Clear();
        _host.Run(0.5);
        Assert.Equal(("", 0), (_box.textLabel!.Value, _box.View.Children.Count));
    }

    [Fact]
    public void BoxTakesPlaceSizeAndColoursFromABag()
    {
        // The expected values show how the last two vectors are read: 100 and 200 together come
        // off the parent's width, and 100 and -50 become the position.
        var bag = UTTextBox.GetParams(new Vector2(0, 1), new Vector2(0, 1), new Vector2(1, 1), new Vector2(100, 200), new Vector2(-50, 400))
            .AddByID("TextSize", 30).AddByID("TitleSize", 40).AddByID("ColorBgr", new Color(1, 0, 0))
            .Add(new UTTextBoxPage("bag", "Title", string.Join(' ', Enumerable.Repeat("word", 200)), "cup"));
        _box.Setup(bag);
        _host.Run(0.5);
        var (rect, parent) = (_box.Rect, _box.Object.Parent!.Rect.Size);
        Assert.Equal(parent.X - 300, rect.Size.X, 2);
        Assert.Equal(new Vector2(100, -50), rect.AnchoredPosition);
        var text = TextLayout.Build(_box.currentPage!.Text, _box.textLabel!.Look, _box.textLabel.Rect.Size.X).Size.Y;
        // The 200 words may need more than the 400 asked for, so the height is checked against the
        // laid-out text, with 50 to spare, and not against a fixed number.
        Assert.True(rect.Size.Y >= text + 50, $"{rect.Size.Y} holds {text}");
        Assert.Equal((30f, 0f), (_box.textLabel.Size, _box.main!.AnchoredPosition.X));
        Assert.Equal(new Color(1, 0, 0), _box.View!.GetWidget("Background")!.Color);
    }

    [Fact]
    public void BytesOfAPictureShowAndOthersChangeNothing()
    {
        var image = _box.View!.GetWidget("Image")!;
        var before = image.Image!.Sprite;
        // Three bytes are no picture, so the sprite from before has to stay, without an exception.
        image.SetImage([1, 2, 3], true);
        Assert.Equal(before, image.Image.Sprite);
        image.SetImage(Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAYAAAD0In+KAAAAD0lEQVR4nGP4z8DwHwQBEPgD/U6VwW8AAAAASUVORK5CYII="), true);
        Assert.Equal((new Vector2(2, 1), 1f), (image.Size, image.Image.Sprite!.AlphaAt(new Vector2(0.5f))));
    }
}
