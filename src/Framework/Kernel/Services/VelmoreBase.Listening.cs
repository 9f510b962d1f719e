namespace Varnok;

/// <summary>
/// Whoever listens or follows is let go when his component is destroyed, without doing anything for it. What is asked for twice counts
/// once.
/// </summary>
public abstract partial class VelmoreBase
{
    private List<ISender>? _heard;
    private List<(IChanging Source, Action Action)>? _followed;

    /// <summary>How many changes are followed at present.</summary>
    protected int FollowedCount => _followed?.Count ?? 0;

    /// <summary>Hears the messages of a service, if there is one now.</summary>
    protected void Listen(StaticType service)
    {
        if (ExtensionsBase.Exists(service)) Listen(ExtensionsBase.Instance(service) as ISender);
    }

    /// <summary>Hears the messages of a sender. The component has to be an <see cref="ISubscriber"/>.</summary>
    protected void Listen(ISender? sender)
    {
        if (sender == null) return;
        if (_heard == null)
        {
            _heard = [];
            WhenDestroyed(StopListening);
        }

        if (!_heard.Contains(sender)) _heard.Add(sender);
        sender.AddSubscriber((ISubscriber)this);
    }

    /// <summary>Hears a sender no longer, though the component lives on.</summary>
    protected void StopListening(ISender? sender)
    {
        if (sender != null && _heard?.Remove(sender) == true) sender.RemoveSubscriber((ISubscriber)this);
    }

    /// <summary>Does something at each change of a record, a collection or a sum of bonuses.</summary>
    protected void Follow(IChanging? source, Action action)
    {
        if (source == null) return;
        if (_followed == null)
        {
            _followed = [];
            WhenDestroyed(() => Unfollow());
        }

        if (_followed.Contains((source, action))) source.Changes.Remove(action);
        else _followed.Add((source, action));
        source.Changes.Add(action);
    }

    /// <summary>
    /// Lets go of all that is followed, or of all but the first few. An item that is given another record does so before it
    /// follows that one.
    /// </summary>
    protected void Unfollow(int kept = 0)
    {
        for (var i = FollowedCount - 1; i >= kept; i--)
        {
            var (source, action) = _followed![i];
            source.Changes.Remove(action);
            _followed.RemoveAt(i);
        }
    }

    private void StopListening()
    {
        foreach (var sender in _heard!) sender.RemoveSubscriber((ISubscriber)this);
        _heard.Clear();
    }
}
