/*
 * Keeps the list of units and the one that the player controls, and searches the list for other
 * units. Units come and go through AddController and RemoveController, while SetCurrent picks one
 * and tells subscribers with Choose. GetAngleTech prefers the unit that lies straightest ahead,
 * GetNearTech the closest one.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Knows the unit that the player controls, and all others. Games derive their match from it; what a match would say about
/// its units has a neutral answer here.
/// </summary>
public class GameManager : StaticBehaviour, IGameManager
{
    /// <summary>Farther units are no targets.</summary>
    private const float TargetDistance = 60;

    protected readonly List<IUnitController> units = [];

    public override StaticType StaticType => StaticType.GameManager;

    public IUnitController? Current { get; private set; }

    public Transform? CurrentTransform => Current?.Transform;

    public virtual int GetPosition(IPlayer player) => -1;

    public virtual int GetEffect(int team) => -1;

    public virtual Palette? GetMaterial(int team) => null;

    public virtual Color GetColor(int team) => Color.White;

    public virtual IUnitController? PrepareToBattle(SceneObject unit, string dataUnitId, bool isMe, int team) => null;

    public virtual void AddController(IUnitController unit) => units.Add(unit);

    public virtual void RemoveController(IUnitController unit)
    {
        units.Remove(unit);
        // A removed unit must not stay current. Choose is not sent here, only by SetCurrent.
        if (Current == unit) Current = null;
    }

    public virtual void AddPlayer(SceneObject player) { }

    public virtual void RemovePlayer(SceneObject player) { }

    public virtual void SetActionSphere(SceneObject unit, string dataUnitId, int team, float radius) { }

    public virtual void RemoveBonus(SceneObject bonus) { }

    public virtual SceneObject? GetNearBonus(Vector3 position) => null;

    /// <summary>
    /// Null is allowed and means that no unit is controlled; Choose then carries null for both the
    /// unit and its transform.
    /// </summary>
    public void SetCurrent(IUnitController? controller)
    {
        Current = controller;
        ColoredDebug.Log($"Set current: [{controller?.Name ?? "NULL"}]", controller?.Transform.Object, ["cyan"]);
        Event(Message.Choose, controller, controller?.Transform);
    }

    /// <summary>
    /// Compares the cosine of the angle between the view and the way to each unit. Facing +Z from
    /// the origin, a unit at (0, 0, 50) scores 1 and one at (30, 0, 30) about 0.71, so the first
    /// wins; one at (0, 0, 70) is too far. No angle is excluded: a lone unit behind scores -1 and
    /// is still returned. Null means that no other unit is in range.
    /// </summary>
    public IUnitController? GetAngleTech(IUnitController unit)
    {
        var (forward, position) = (unit.Transform.Forward, unit.Transform.Position);
        IUnitController? best = null;
        var straightest = float.NegativeInfinity;
        foreach (var other in units)
        {
            var way = other.Transform.Position - position;
            if (other == unit || way.Length() > TargetDistance) continue;
            // A unit at the very same place counts as straight ahead; normalizing a zero vector
            // would give NaN, which wins no comparison.
            var straightness = way == Vector3.Zero ? 1 : Vector3.Dot(Vector3.Normalize(way), forward);
            if (straightness > straightest) (best, straightest) = (other, straightness);
        }

        return best;
    }

    /// <summary>The nearest other unit.</summary>
    public IUnitController? GetNearTech(IUnitController unit) =>
        units.Where(other => other != unit).MinBy(other => Vector3.DistanceSquared(other.Transform.Position, unit.Transform.Position));

    protected override void OnStart() => Listen(StaticType.UI);
}
