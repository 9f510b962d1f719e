/*
 * Checks loading of plain objects from the template folders of the game and of the common content.
 * The tests write files through the fixture and then ask the world's Resources for them by path
 * without extension. What cannot be loaded must come back as null with a line in the log, not as
 * an exception.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Content;

public sealed class ResourceTests : IDisposable
{
    private readonly ContentFixture _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void VariantHidesCommonContentAndFoldersKeepTheirOrder()
    {
        _content.Write("common/templates/Loads/b.xml", "<Gold amount='1'/>");
        _content.Write("common/templates/Loads/c/d.json", """{"kind": "Crew", "amount": 3}""");
        _content.Write("game/templates/Loads/b.xml", "<Gold amount='2'/>");
        _content.Write("game/templates/Loads/a.json", """{"kind": "Gold", "amount": 4}""");
        var resources = _content.World.Resources;
        // Gives a from the game, b from the game in place of the common one with amount 1, then
        // c/d from common: sorted by path, not by folder of origin.
        Assert.Equal([4, 2, 3], resources.LoadAll<Cargo>("Loads").Select(static c => c.amount));
        // Loading the same path twice gives the same instance, so a change to it is seen by both
        // holders.
        Assert.Same(resources.Load<Cargo>("Loads/b"), resources.Load<Cargo>("Loads/b"));
    }

    [Fact]
    public void MissingFaultyAndOutsideContentIsNullAndLogged()
    {
        _content.Write("game/templates/bad.json", "{\n\"kind\": \"Boat\"}");
        // Valid content that the path "../../outside" would reach from game/templates, so the null
        // below is due to its place and not to a missing file.
        _content.Write("outside.json", """{"kind": "Gold"}""");
        var heard = new List<string>();
        void Hear(LogLine line) => heard.Add(line.Text);
        // Log.Written is static, so the handler has to be removed even when an assertion fails, or
        // it would go on listening during other tests.
        Log.Written += Hear;
        try
        {
            Assert.Null(_content.World.Resources.Load<Cargo>("none"));
            Assert.Null(_content.World.Resources.Load<Cargo>("bad"));
            Assert.Null(_content.World.Resources.Load<Cargo>("../../outside"));
        }
        finally
        {
            Log.Written -= Hear;
        }

        Assert.Equal(3, heard.Count);
        Assert.StartsWith("game/templates/bad.json:2: ", heard[1]);
    }
}
