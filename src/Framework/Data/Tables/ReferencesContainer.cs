namespace Varnok;

/// <summary>The design tables of the office.</summary>
public class ReferencesContainer : ReferencesContainerBase
{
    public ReferenceDepartments? departments;
    public ReferenceRooms? rooms;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Department => departments,
        ReferenceType.Room => rooms,
        _ => base.GetTable(type),
    };
}
