using Varnok.Engine;

namespace Varnok;

/// <summary>A room in the scene with the parts that its design sets. No game uses it.</summary>
public class RoomView : VelmoreBase, IPointerHandler
{
    public SceneObject[] states = [];
    public SceneObject[] doors = [];
    public SceneObject[] wallsFull = [];
    public SceneObject[] wallsPart = [];
    public WorkSpaceView[] workSpaces = [];

    public bool Handles(PointerKind kind) => kind == PointerKind.Down;

    public void OnPointer(PointerKind kind, PointerEvent pointer) => Log.Warning($"Down on: {Object.Name}");
}
