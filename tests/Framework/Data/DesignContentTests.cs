/*
 * Loads tables and templates written as text into a test game, and checks the links between their
 * rows. One test creates the template that names the tables and reads a row back; the other runs
 * the content check on files with a broken link.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class DesignContentTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TablesComeFromContentByFieldName()
    {
        _game.Write("tables/resources.json", """
            {"defaultFilter": ["gold"], "items": [
              {"id": "gold", "defaultValue": 5},
              {"id": "total", "incrementSources": [{"referenceType": "Resources", "referenceId": "gold"}]}
            ]}
            """);
        _game.Write("templates/References.xml", """<Node><ReferencesContainerBase resources="resources"/></Node>""");
        _game.World.Templates.Create("References");
        var total = ExtensionsBase.GetRef<ReferenceResource>(ReferenceType.Resources, "total")!;
        // The JSON row states no type of its own; it is Resources after loading through the
        // resources attribute of the container.
        Assert.Equal((ReferenceType.Resources, "1:gold"), (total.Type, total.incrementSources[0].ToString()));
        Assert.Empty(ContentCheck.Run(_game.World));
    }

    [Fact]
    public void TheCheckFindsLinksToRowsThatDoNotExist()
    {
        _game.Write("tables/purchases.json", """
            {"items": [{
              "id": "pack",
              "saleRequirement": {"timeResource": "resources.empty"},
              "rewards": {"items": [{"resourceId": "pack"},
                {"resourceId": "golt"}]}
            }]}
            """);
        _game.Write("templates/References.xml", """<Node><ReferencesContainerBase purchases="purchases"/></Node>""");
        // Exactly one error may come: the link to 'pack' and the timeResource 'resources.empty'
        // pass, while 'golt' is reported with its place, the fifth line of the JSON text.
        var error = Assert.Single(ContentCheck.Run(_game.World));
        Assert.Equal(("common/tables/purchases.json", 5, "there is no row 'golt'"), (error.File, error.Line, error.Text));
    }
}
