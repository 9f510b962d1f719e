/*
 * Writes small content trees with deliberate mistakes and checks what ContentCheck.Run reports
 * about them, by file, line and wording. The constructor registers a check for the key kind "port"
 * that knows the name "home", and Dispose takes it away again because that registration is static
 * and outlives the test. Harbour is the component the written files refer to: its marked fields
 * exercise the key checks, and its counter shows whether checking has created a component.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Content;

public sealed class ContentCheckTests : IDisposable
{
    private readonly ContentFixture _content = new();

    public ContentCheckTests() => ContentKeys.Register("port", static (_, name) => name == "home");

    public void Dispose()
    {
        ContentKeys.Register("port", null);
        _content.Dispose();
    }

    /// <summary>
    /// One run over good and bad files must give this exact list, sorted by path and then by line.
    /// Good.xml and Asset.xml are missing from it because nothing in them is wrong, which shows
    /// that valid references and a plain row among the templates pass.
    /// </summary>
    [Fact]
    public void ReportsEveryFaultOfEveryFileAndRunsNothing()
    {
        _content.Write("common/pictures/flag.svg", "<svg viewBox='0 0 10 10'/>");
        _content.Write("common/pictures/bad.svg", "<svg viewBox='0 0 1 1'><text/></svg>");
        _content.Write("common/templates/Good.xml", "<Object><Harbour port='home' sprite='flag'/></Object>");
        _content.Write("game/templates/Bad.xml", "<Object>\n<Harbour port='away'/>\n<Harbour sprite='none'/></Object>");
        _content.Write("game/templates/Asset.xml", "<Row id='a'/>");
        _content.Write("game/scenes/Start.xml", "<Scene>\n<Use template='Lost' name='x'/></Scene>");
        // The misspelt field stands on the third line, and that line is reported, not the one
        // where the object begins.
        _content.Write("game/tables/a.json", "{\n\"kind\": \"Gold\",\n\"amont\": 1}");
        _content.Write("game/tables/b.json", "[1,");
        _content.Write("game/tables/c.xml", "<Row idd='a'/>");

        // Two faults: the German text of 'a' lacks the {0} that the English one has, and 'b' has
        // no German text although 'a' does.
        _content.Write("game/texts/a.json", "{\n\"a\": {\"EN\": \"{0} ships\", \"DE\": \"Schiffe\"},\n\"b\": {\"EN\": \"b\"}}");
        _content.Write("game/templates/Text.xml", "<Object>\n<Harbour greeting='a'/><Harbour\ngreeting='c'/></Object>");

        Assert.Equal(
            [
                ("common/pictures/bad.svg", 0),
                ("game/scenes/Start.xml", 2),
                ("game/tables/a.json", 3),
                ("game/tables/b.json", 1),
                ("game/tables/c.xml", 1),
                ("game/templates/Bad.xml", 2),
                ("game/templates/Bad.xml", 3),
                ("game/templates/Text.xml", 3),
                ("game/texts/a.json", 2),
                ("game/texts/a.json", 3),
            ],
            ContentCheck.Run(_content.World).Select(static e => (e.File, e.Line)));
        // OnCreate would have raised this static counter. Nothing sets it back, so a test in the
        // same process that brings a Harbour to life would break this assertion.
        Assert.Equal(0, Harbour.Created);
    }

    /// <summary>
    /// Each case puts one file into the game folder and looks for its fault among whatever else is
    /// reported, so further faults do not fail the test.
    /// </summary>
    [Theory]
    [InlineData("tables/ranks.json", """{ "items": [{ "id": "a" }, { "id": "b" }, { "id": "a" }] }""", "has the id 'a' too")]
    [InlineData("texts/formal.json", """{ "a": { "FR": "Rendez-vous ! Jouez-vous ?" } }""", "'a' says 'vous' in FR: the player is a friend")]
    [InlineData("texts/empty.json", "{ }", "there are no texts in it")]
    [InlineData("texts/shared.json", "{ \"a\": { \"EN\": \"a\" } }", "hides the text 'b' of common/texts/shared.json")]
    [InlineData("pictures/self.svg", "<svg viewBox='0 0 1 1'><g id='a'><use href='#a'/></g></svg>", "nested without end")]
    [InlineData("templates/deep.xml", "deep", "nested without end")]
    public void AFileThatNobodyCanMeanThatWayIsAFault(string file, string text, string fault)
    {
        // The word stands for 3000 nested objects, which are too long to write in the attribute.
        // The check has to report such depth as a fault instead of exhausting the stack.
        if (text == "deep") text = string.Concat(Enumerable.Repeat("<Object name='a'>", 3000)) + string.Concat(Enumerable.Repeat("</Object>", 3000));
        // Present in all cases, but needed by the shared.json one: the game's file of the same
        // name replaces it and has no 'b', so that text would vanish.
        _content.Write("common/texts/shared.json", """{ "a": { "EN": "a" }, "b": { "EN": "b" } }""");
        _content.Write("game/" + file, text);
        Assert.Contains(ContentCheck.Run(_content.World), error => error.Text.Contains(fault) && error.File.EndsWith(file));
    }

    [Theory]
    [InlineData("<Node><Image/></Node>", "Image works only in the interface")]
    [InlineData("<Object><MeshRenderer/></Object>", "MeshRenderer works only in the world")]
    [InlineData("<Object><WorldText/></Object>", "WorldText works only in the world")]
    [InlineData("<Node><Animator/></Node>", "Animator moves the ModelRenderer")]
    [InlineData("<Object><Outline/></Object>", "Outline surrounds the picture")]
    [InlineData("<Node><Camera mask=''/></Node>", "sees nothing")]
    [InlineData("<Scene><Object name='a'><Image/></Object></Scene>", "only below a Canvas")]
    public void AComponentWhereItCanDoNothingIsAFault(string file, string fault)
    {
        // The root element decides the folder, since a scene is read from scenes and the other
        // elements from templates.
        _content.Write($"game/{(file.StartsWith("<Scene") ? "scenes" : "templates")}/Probe.xml", file);
        // Single demands that the misplaced component is the one fault found, with no others
        // following from it.
        Assert.Contains(fault, Assert.Single(ContentCheck.Run(_content.World)).Text);
    }
}

public sealed class Harbour : Component
{
    public static int Created;

    /// <summary>
    /// Checked against the function registered for "port", so 'home' passes and 'away' is a fault.
    /// </summary>
    [ContentKey("port")]
    public string port = "";

    [ContentKey("text")]
    public string greeting = "";

    public Sprite? sprite;

    protected override void OnCreate() => Created++;
}
