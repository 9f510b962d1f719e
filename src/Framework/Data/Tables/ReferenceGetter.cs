/*
 * Resolves a type and an id into a row, its player record and the tables of both, each looked up
 * on first use and then kept.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A link from one row to another, and to that one's player record.</summary>
public sealed class ReferenceGetter
{
    public ReferenceType referenceType;

    [ContentKey("row")]
    public string referenceId = "";

    private Data? _data;
    private ReferenceBase? _reference;
    private DataCollection? _dataCollection;
    private ReferenceCollection? _referenceCollection;

    public ReferenceGetter() { }

    public ReferenceGetter(ReferenceType type, string id)
    {
        referenceType = type;
        referenceId = id;
    }

    public string ReferenceId => referenceId;

    /// <summary>
    /// Type and id must be set before the first read: a found row stays even if they change, while
    /// a missing one is looked up again.
    /// </summary>
    public ReferenceBase? Reference => _reference ??= ExtensionsBase.GetRef<ReferenceBase>(referenceType, referenceId);

    public Data? Data => referenceId.Length == 0 ? null : _data ??= ExtensionsBase.GetData<Data>(referenceType, referenceId);

    public T? GetRef<T>() where T : class => Reference as T;

    public T? GetData<T>() where T : class => Data as T;

    /// <summary>
    /// The table is kept untyped, so asking with an unfitting T gives null without spoiling later
    /// calls.
    /// </summary>
    public T? GetRefs<T>() where T : class =>
        (_referenceCollection ??= ExtensionsBase.GetRefs<ReferenceCollection>(referenceType)) as T;

    public T? GetDatas<T>() where T : class => (_dataCollection ??= ExtensionsBase.GetDatas<DataCollection>(referenceType)) as T;

    public override string ToString() => $"{(int)referenceType}:{referenceId}";
}
