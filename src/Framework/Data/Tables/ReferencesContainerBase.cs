namespace Varnok;

/// <summary>
/// The design tables that every game has. A game derives its own container, adds its tables as fields and answers their
/// types before its base does.
/// </summary>
public class ReferencesContainerBase : StaticBehaviour, IReferencesContainer
{
    public ReferenceResources? resources;
    public ReferenceStrings? strings;
    public ReferencePurchases? purchases;
    public ReferenceBools? bools;
    public ReferenceLongs? longs;

    public override StaticType StaticType => StaticType.ReferencesContainer;

    public T? GetRefs<T>(ReferenceType type) where T : class => GetTable(type) as T;

    protected virtual ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Resources => resources,
        ReferenceType.Strings => strings,
        ReferenceType.Purchases => purchases,
        ReferenceType.Bools => bools,
        ReferenceType.Longs => longs,
        _ => null,
    };
}
