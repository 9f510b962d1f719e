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

    private readonly Dictionary<int, InteractiveReactor> _reactors = [];
    private Transform? _controller;
    private IInteractiveBehaviour? _current;
    private bool _lockCurrent;
    private int _lastInteractiveId = -1;

    public override StaticType StaticType => StaticType.InteractiveContainer;

    public List<IInteractiveBehaviour> Interactives { get; } = [];

    /// <summary>The number of the player's unit in a match; -1 without one.</summary>
    private int PlayerId => _controller?.Object.GetComponent<INetPlayer>()?.Sync?.ViewID ?? -1;

    public void AddInteractive(IInteractiveBehaviour interactive)
    {
        Interactives.Add(interactive);
        ColoredDebug.Log($"Add interactive: [{interactive.Name}] now: [{Interactives.Count}]", this, ["green", "white"]);
    }

    public void RemoveInteractive(IInteractiveBehaviour interactive)
    {
        if (_current == interactive) SetCurrent(null);
        Interactives.Remove(interactive);
        ColoredDebug.Log($"Remove interactive: [{interactive.Name}] now: [{Interactives.Count}]", this, ["green", "white"]);
    }

    /// <summary>It is gone for good, however often it was added.</summary>
    public void Forget(IInteractiveBehaviour interactive)
    {
        if (_current == interactive) SetCurrent(null);
        Interactives.RemoveAll(known => known == interactive);
    }

    public void AddReactor(InteractiveReactor reactor) => _reactors[reactor.ID = ++_lastInteractiveId] = reactor;

    public void RemoveReactor(InteractiveReactor reactor) => _reactors.Remove(reactor.ID);

    /// <summary>Tells the match that a reactor was used.</summary>
    public void UsedReactor(int id, int playerId) => Event(Message.UsedReactor, id, playerId);

    /// <summary>Keeps the present one, wherever the unit goes.</summary>
    public void LockCurrent(bool value) => _lockCurrent = value;

    public void SetController(Transform? transform) => _controller = transform ?? _controller;

    /// <summary>The player uses what is nearest to his unit.</summary>
    public void UseCurrent() => _current?.Use(PlayerId);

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
            case Message.UsedReactor when _reactors.TryGetValue(parameters.Int(), out var reactor):
                reactor.Use(parameters.Get<int>(1));
                break;
        }
    }

    protected override void OnStart()
    {
        foreach (var sender in Senders) Listen(sender);
        SetController(GameManager?.CurrentTransform);
        if (ExtensionsBase.Instance(StaticType.Master) is ISubscriber master) AddSubscriber(master);
    }

    protected override void OnFrame()
    {
        if (_lockCurrent || _controller == null) return;
        if (_controller.Object.IsDestroyed) _controller = null;
        // Who sits in a vehicle uses nothing around it.
        SetCurrent(_controller is { Object.ActiveInHierarchy: true } ? GetNear(_controller.Position) : null);
    }

    private void SetCurrent(IInteractiveBehaviour? interactive)
    {
        if (_current == interactive) return;
        ColoredDebug.Log($"Set New: [{interactive?.Name ?? "NULL"}] was: [{_current?.Name ?? "NULL"}]", this, ["green", "yellow"]);
        _current?.SetHighlighted(false);
        _current = interactive;
        _current?.SetHighlighted(true);
        if (_current == null) Event(Message.SetCurrentInteract);
        else Event(Message.SetCurrentInteract, _current.Transform);
    }
}
