namespace Varnok;

/// <summary>A design table with rows of one class. Content fills <see cref="items"/>; its rows need not repeat the table's type.</summary>
public abstract class ReferenceTable<TRow> : ReferenceCollection where TRow : ReferenceBase
{
    public List<TRow> items = [];

    protected ReferenceTable(ReferenceType type = ReferenceType.None) => this.type = type;

    public override List<IReference> Items => items.ConvertAll(IReference (row) =>
    {
        if (row.type == ReferenceType.None) row.type = type;
        return row;
    });

    /// <summary>Puts other rows in place of all.</summary>
    public void SetList(List<TRow> list)
    {
        items = list;
        ForgetCaches();
    }

    public override void Save(List<IReference> list) => items = list.ConvertAll(row => (TRow)row);

    /// <summary>A row of the table's class; tables with several kinds of rows choose by the map.</summary>
    protected override IReference? NewRow(JsonMap dictionary) => Activator.CreateInstance<TRow>();
}
