using Varnok.Engine;

namespace Varnok;

/// <summary>Shows some parts of a unit only to the player whose own it is, and others only to everybody else.</summary>
public class NetObjectsDisabler : VelmoreBase
{
    public SceneObject[] mineObjects = [];
    public SceneObject[] otherObjects = [];

    /// <summary>Call it when the unit is complete, brain included.</summary>
    public void Init()
    {
        if (GetComponent<IUnitController>() is not { } unit) return;
        var mine = unit is { IsMine: true, AI: null };
        foreach (var part in mineObjects) part.SetActive(mine);
        foreach (var part in otherObjects) part.SetActive(!mine);
        Object.SetLayer(World.Layers.Index(mine ? "LocalPlayer" : "RemotePlayer"));
        Object.Name += mine ? "[MINE]" : unit.AI is { Main: true } ? "[AI]" : "[REMOTE]";
    }
}
