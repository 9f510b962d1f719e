namespace Varnok;

/// <summary>The design tables of the office.</summary>
public class ReferencesContainer : ReferencesContainerBase
{
    public ReferenceDepartments? departments;
    public ReferenceRooms? rooms;
}
