namespace Varnok;

/// <summary>The design tables of the office. No game uses it.</summary>
public class ReferencesContainer : ReferencesContainerBase
{
    public ReferenceDepartments? departments;
    public ReferenceRooms? rooms;
}
