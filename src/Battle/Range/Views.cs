using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Lets the player look at his unit in several ways, one after the other, with the key for cameras.</summary>
public class Views : VelmoreBase, ISubscriber
{
    /// <summary>The rigs. The first shows at the start.</summary>
    public StaticComponent[] rigs = [];

    /// <summary>Looks through the walker's own eyes, so it goes where he goes.</summary>
    public FirstPersonCamera? eyes;

    /// <summary>At whom they look.</summary>
    public Transform? unit;

    /// <summary>A lookout, which stays where it is, sees no farther.</summary>
    private const float Sight = 45;

    private int _current;

    private bool IsOutOfSight => unit != null && rigs[_current] is FPCamera lookout && Vector3.Distance(lookout.Transform.Position, unit.Position) > Sight;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Button && parameters.Get<ButtonMode>() == ButtonMode.Down && parameters.Get<ButtonKey>() == ButtonKey.SwitchCamera) Show(_current + 1);
    }

    /// <summary>All views look at another unit from here on.</summary>
    public void Follow(Transform unit)
    {
        this.unit = unit;
        Show(_current);
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        Show(0);
    }

    protected override void OnFrame()
    {
        if (IsOutOfSight) Show(_current + 1);
    }

    /// <summary>Rigs that are services would outlive the scene.</summary>
    protected override void OnDestroy()
    {
        foreach (var rig in rigs)
            if (rig.Exists()) rig.Object.Destroy();
    }

    private void Show(int index)
    {
        _current = index % rigs.Length;
        // Who sits in a car has no eyes of his own.
        if (rigs[_current] == eyes && !eyes.Object.Parent!.ActiveInHierarchy) _current = (_current + 1) % rigs.Length;
        if (IsOutOfSight) _current = (_current + 1) % rigs.Length;
        for (var i = 0; i < rigs.Length; i++) rigs[i].Object.SetActive(i == _current);
        rigs[_current].SaveInstance();
        if (unit != null) (rigs[_current] as IMainCamera)?.SetTarget(unit.FindRecursively("CameraPoint") ?? unit);
    }
}
