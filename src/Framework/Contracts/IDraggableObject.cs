using Varnok.Engine;

namespace Varnok;

/// <summary>Something that the player can drag.</summary>
public interface IDraggableObject
{
    string Icon { get; }
    DraggableObjectType Type { get; }
    RectTransform RectTransform { get; }

    void OnStartDragObject();

    /// <summary>It was dropped, wherever that was.</summary>
    void OnDropObject();
}
