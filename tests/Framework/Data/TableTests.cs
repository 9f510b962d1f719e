/*
 * Checks reference tables, the lists of rows that records are made from: saving and importing
 * them, their sorted and keyed look-ups, making new rows, and finding a table in a container.
 * Tables are built directly in each test, mostly as ReferenceLongs, without a running player. The
 * HeadlessHost holds what gets logged, so tests can demand either silence or one exact error.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class TableTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ATableGoesThroughItsMap()
    {
        var table = new ReferenceLongs { items = [new() { id = "a", order = 2, defaultValue = 5 }, new() { id = "b", order = 1, draw = false }] };
        var copy = new ReferenceLongs();
        // Going through text and not just the map makes sure that the values survive as JSON gives
        // them back. Row b comes first afterwards because its order is 1, and its draw must stay
        // false although the default is true.
        copy.Deserealize(JsonHelper.FromJSON(JsonHelper.ToJSON(table.Serialize())));
        Assert.Equal(ReferenceType.Longs, copy.Type);
        Assert.Equal(["b", "a"], copy.ItemsSorted.Select(row => row.Id));
        Assert.Equal((5, true), (copy.GetRef<ReferenceLong>("a")!.defaultValue, copy.GetRef<ReferenceLong>("a")!.draw));
        Assert.False(copy.GetRef<ReferenceLong>("b")!.draw);
        Assert.Empty(_host.Lines);
    }

    [Fact]
    public void AnImportShowsInLookUpsThatWereMadeBefore()
    {
        var table = new ReferenceLongs { items = [new() { id = "a", defaultValue = 5 }] };
        // These two reads build the look-ups before the import. Without them the test would pass
        // even if an import left old look-ups standing.
        Assert.Single(table.ItemsSorted);
        Assert.Single(table.ItemsDict);
        table.Deserealize(new()
        {
            ["type"] = (long)ReferenceType.Longs,
            ["items"] = new List<object?> { new ReferenceLong { id = "a", defaultValue = 6 }.Serialize(), new ReferenceLong { id = "b" }.Serialize() },
        });
        // Neither row sets an order, so the sorted list keeps the order of the import.
        Assert.Equal(["a", "b"], table.ItemsSorted.Select(row => row.Id));
        Assert.Equal(6, table.GetRef<ReferenceLong>("a")!.defaultValue);
        Assert.NotNull(table.GetRef<ReferenceLong>("b"));

        table.Remove("a");
        // A look-up that finds nothing returns null and also reports an error. It is the only one
        // expected, so the import and the removal themselves must be silent.
        Assert.Null(table.GetRef<ReferenceLong>("a"));
        Assert.Equal(["Can't find resource: 'a'"], _host.Errors);
    }

    [Fact]
    public void ANewRowIsLikeTheLast()
    {
        // With no last row there is nothing to copy, and both ways of making a row give null.
        Assert.Null(new ReferenceLongs().CreateItem());
        Assert.Null(new ReferenceLongs().NewItem());
        var table = new ReferenceLongs { items = [new() { id = "a" }, new() { id = "b", defaultValue = 7 }] };
        Assert.Equal(7, Assert.IsType<ReferenceLong>(table.CreateItem()).defaultValue);
        // CreateItem only returns the copy; adding it is up to the caller, so the table still has
        // two rows.
        Assert.Equal(2, table.items.Count);
    }

    [Fact]
    public void AMapWithoutRowsIsReported()
    {
        var table = new ReferenceLongs { items = [new() { id = "a" }] };
        // A map without items leaves the present rows alone and reports it, so a broken import
        // can't empty a table.
        table.Deserealize(new() { ["type"] = (long)ReferenceType.Longs });
        Assert.Single(table.Items);
        Assert.Equal(["itemsData == null"], _host.Errors);
    }

    [Fact]
    public void LinksAndIconsHaveTheirForms()
    {
        // A link is written as the number of its type, a colon and the id.
        Assert.Equal("1:resources.gold", new ReferenceGetter(ReferenceType.Resources, "resources.gold").ToString());
        var row = new ReferenceResource { icon = "ship" };
        // Parts are joined with underscores, and an empty first part is left out together with its
        // underscore.
        Assert.Equal(("ship", "ship_hr", "ship_gold_hr"), (row.GetIcon(), row.GetIcon("", "hr"), row.GetIcon("gold", "hr")));
    }

    [Fact]
    public void AContainerFindsATableByItsTypeAndAGamesOwnComesBeforeTheCommonOne()
    {
        var tables = new SceneObject("tables").AddComponent<Tables>(static tables => (tables.longs, tables.bools) = (new(), new()));
        // Both numbers and the inherited longs are tables of type Longs, and the one declared in
        // the derived class wins. The search goes by the table's type, so the field's name doesn't
        // matter.
        Assert.Same(tables.numbers, tables.GetRefs<ReferenceLongs>(ReferenceType.Longs));
        Assert.Same(tables.bools, tables.GetRefs<ReferenceCollection>(ReferenceType.Bools));
        Assert.Same(tables.advertisements, tables.GetRefs<ReferenceCollection>(ReferenceType.Actions));
        // No table of this type was set, and that gives null.
        Assert.Null(tables.GetRefs<ReferenceCollection>(ReferenceType.Strings));
    }

    private sealed class Tables : ReferencesContainerBase
    {
        public readonly ReferenceLongs numbers = new();
        public readonly ReferenceActionsADS advertisements = new();
    }
}
