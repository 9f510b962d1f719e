/*
 * Carries a drag from its start to a drop, whose target may be null.
 */
namespace Varnok;

/// <summary>Knows what is being dragged.</summary>
public interface IDragAndDropController
{
    /// <summary>
    /// A plain delegate property: add handlers with +=, since assigning replaces those already
    /// there.
    /// </summary>
    Action<IDraggableObject?>? OnSetDraggable { get; set; }

    void StartDragObject(IDraggableObject item);

    void DropObject(IDroppableObject? target);

    void EndDragObject(IDraggableObject item);
}
