using Varnok.Engine;

namespace Varnok;

/// <summary>Gives a bot its first task: a way to patrol, or something to follow.</summary>
public class AISettings : VelmoreBase
{
    /// <summary>The way to patrol from the start; -1 for none.</summary>
    public int wayIndex = -1;

    public Transform? target;

    private AI? _ai;

    public AI? AI => _ai ??= GetComponent<IUnitController>()?.AI as AI;

    private static IWays? Ways => ExtensionsBase.Instance<IWays>(StaticType.Ways);

    public void SetWay(int index)
    {
        wayIndex = index;
        SetWay(Ways?.GetByIndex(index));
    }

    /// <summary>Any way, unless one is set: that one begins by itself.</summary>
    public void SetRandomWay()
    {
        if (wayIndex < 0) SetWay(Ways?.GetRandom());
    }

    /// <summary>Patrols the way from its nearest waypoint on.</summary>
    public void SetWay(Way? way)
    {
        if (way == null || AI is not { } brain) return;
        brain.AddAction(AIStatus.Calmness, ActionsFactory.CreateAction(AIAction.Patrol, way, brain, way.GetNearIndex(Transform.Position), false));
    }

    protected override void OnStart()
    {
        if (target != null && AI is { } brain) brain.AddAction(AIStatus.Aggression, ActionsFactory.CreateAction(AIAction.Follow, target, brain, -1f));
        if (wayIndex >= 0) SetWay(wayIndex);
    }
}
