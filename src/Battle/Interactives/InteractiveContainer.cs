using System.Numerics;
using Varnok.Engine;

namespace Varnok.INTERACTIVES;

/// <summary>
/// Knows all that can be used, and which of it lies nearest to the player's unit: that is the present one, which the key for
/// use works on.
/// </summary>
public class InteractiveContainer : StaticBehaviour
{
    private static readonly StaticType[] Senders = [StaticType.Input, StaticType.GameManager, StaticType.Master];

    public float interactiveDistance = 4;

    private readonly Dictionary<int, InteractiveReactor> reactors = [];
    private Transform? controller;
    private IInteractiveBehaviour? current;
    private bool lockCurrent;
    private int lastInteractiveId = -1;

    public override StaticType StaticType => StaticType.InteractiveContainer;

    public override string Description
    {
        get => $"[InteractiveContainer] {Object.Name}";
        set => Object.Name = value;
    }

    public List<IInteractiveBehaviour> Interactives { get; } = [];

    /// <summary>The number of the player's unit in a match; -1 without one.</summary>
    private int PlayerId => controller?.Object.GetComponent<INetPlayer>()?.Sync?.ViewID ?? -1;

    public void AddInteractive(IInteractiveBehaviour interactive)
    {
        Interactives.Add(interactive);
        ColoredDebug.Log($"Add interactive: [{interactive.Name}] now: [{Interactives.Count}]", this, ["green", "white"]);
    }

    public void RemoveInteractive(IInteractiveBehaviour interactive)
    {
        if (current == interactive) SetCurrent(null);
        Interactives.Remove(interactive);
        ColoredDebug.Log($"Remove interactive: [{interactive.Name}] now: [{Interactives.Count}]", this, ["green", "white"]);
    }

    /// <summary>It is gone for good, however often it was added.</summary>
    public void Forget(IInteractiveBehaviour interactive)
    {
        if (current == interactive) SetCurrent(null);
        Interactives.RemoveAll(known => known == interactive);
    }

    public void AddReactor(InteractiveReactor reactor) => reactors[reactor.ID = ++lastInteractiveId] = reactor;

    public void RemoveReactor(InteractiveReactor reactor) => reactors.Remove(reactor.ID);

    /// <summary>Tells the match that a reactor was used.</summary>
    public void UsedReactor(int id, int playerId) => Event(Message.UsedReactor, id, playerId);

    /// <summary>Keeps the present one, wherever the unit goes.</summary>
    public void LockCurrent(bool value) => lockCurrent = value;

    public void SetController(Transform? transform) => controller = transform ?? controller;

    /// <summary>The player uses what is nearest to his unit.</summary>
    public void UseCurrent() => current?.Use(PlayerId);

    /// <summary>The nearest one that is seen and within reach; of several equally near ones the first.</summary>
    public IInteractiveBehaviour? GetNear(Vector3 point)
    {
        IInteractiveBehaviour? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var interactive in Interactives)
        {
            if (!interactive.Transform.Object.ActiveInHierarchy) continue;
            var distance = Vector3.Distance(interactive.Transform.Position, point);
            if (distance < least) (nearest, least) = (interactive, distance);
        }

        return least <= interactiveDistance ? nearest : null;
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when parameters.Get<ButtonKey>() == ButtonKey.Use && parameters.Get<ButtonMode>() == ButtonMode.Down:
                UseCurrent();
                break;
            case Message.Choose:
                SetController(parameters.Get<Transform>());
                break;
            case Message.UsedReactor when reactors.TryGetValue(parameters.Int(), out var reactor):
                reactor.Use(parameters.Get<int>(1));
                break;
        }
    }

    protected override void OnStart()
    {
        foreach (var sender in Senders) ExtensionsBase.AddSubscriber(sender, this);
        SetController(GameManager?.CurrentTransform);
        if (ExtensionsBase.Instance(StaticType.Master) is ISubscriber master) AddSubscriber(master);
    }

    protected override void OnFrame()
    {
        if (lockCurrent || controller == null) return;
        if (controller.Object.IsDestroyed) controller = null;
        // Who sits in a vehicle uses nothing around it.
        SetCurrent(controller is { Object.ActiveInHierarchy: true } ? GetNear(controller.Position) : null);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        foreach (var sender in Senders) ExtensionsBase.RemoveSubscriber(sender, this);
    }

    private void SetCurrent(IInteractiveBehaviour? interactive)
    {
        if (current == interactive) return;
        ColoredDebug.Log($"Set New: [{interactive?.Name ?? "NULL"}] was: [{current?.Name ?? "NULL"}]", this, ["green", "yellow"]);
        current?.SetHighlighted(false);
        current = interactive;
        current?.SetHighlighted(true);
        if (current == null) Event(Message.SetCurrentInteract);
        else Event(Message.SetCurrentInteract, current.Transform);
    }
}
