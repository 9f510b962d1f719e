namespace Varnok;

/// <summary>What can be dragged on the board.</summary>
public enum DraggableObjectType
{
    None = 0,
    Unit = 1,
}
