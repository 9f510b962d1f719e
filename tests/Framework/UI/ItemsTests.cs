/*
 * Checks how a UIItemType is turned into an object built from a template and how a collection is
 * drawn as a list of such items. Templates are written to the stage first, under a path that ends
 * in the name of the kind.
 */
using Xunit;

namespace Varnok.Tests.UI;

public sealed class ItemsTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void FactoryMakesAndFillsTheTemplateOfAKind()
    {
        _stage.WriteTemplate("UI/Items/ItemType/ItemTop", "<Object><Entry/></Object>");
        _stage.WriteTemplate("UI/Items/ItemType/ItemSpin", "<Object/>");
        var parent = _stage.Hub.Transform;
        var item = UIItemType.ItemTop.Create<Entry>(parent, "member", 3);
        Assert.Equal(["member", 3], item!.Parameters);
        Assert.Same(parent.Object, item.Object.Parent);

        // One template lacks an IItems component and the other does not exist; both calls return
        // null and leave an error, in the order of the calls.
        Assert.Null(UIItemType.ItemSpin.Create(parent));
        Assert.Null(UIItemType.None.Create(parent));
        Assert.Equal(["Items: Type of 'IItems' in path 'UI/Items/ItemType/ItemSpin' is not found", "Items: Path 'UI/Items/ItemType/None' is not found"], _stage.Host.Errors);
    }

    [Fact]
    public void ListSkipsWhatIsNotDrawnButKeepsPlaces()
    {
        _stage.WriteTemplate("UI/Items/ItemType/ItemTop", "<Object><Entry/></Object>");
        var table = new Table([new Row("a", true), new Row("b", false), new Row("c", true)]);
        var items = _stage.Add<Probe>().DrawItems<Entry>(_stage.Hub.Transform, table, UIItemType.ItemTop, "all");
        // Row b has draw false and gets no item, but c keeps index 2 from the table; the leading
        // word is the argument given to DrawItems.
        Assert.Equal(["all a 0", "all c 2"], items.Select(static item => string.Join(' ', item.Parameters)));
    }

    private sealed class Row : ReferenceBase
    {
        public Row(string id, bool draw) => (this.id, this.draw) = (id, draw);

        public override string ToString() => id;
    }

    private sealed class Table(List<IReference> rows) : ReferenceCollection
    {
        public override List<IReference> Items => rows;

        public override IReference? CreateItem(Dictionary<string, object?> dictionary) => null;
    }
}
