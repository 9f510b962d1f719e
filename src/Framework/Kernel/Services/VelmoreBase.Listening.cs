using Varnok.Engine;

namespace Varnok;

/// <summary>Whoever listens or follows is let go when his component is destroyed, without doing anything for it.</summary>
public abstract partial class VelmoreBase
{
    private List<ISender>? _heard;
    private List<(IChanging Source, Action Action)>? _followed;

    /// <summary>How many changes are followed at present.</summary>
    protected int FollowedCount => _followed?.Count ?? 0;

    /// <summary>Hears the messages of a service, if there is one now. The component has to be an <see cref="ISubscriber"/>.</summary>
    protected void Listen(StaticType service) => ExtensionsBase.AddSubscriber(service, (ISubscriber)this);

    /// <summary>Hears a service no longer, though the component lives on.</summary>
    protected void StopListening(StaticType service) => ExtensionsBase.RemoveSubscriber(service, (ISubscriber)this);

    /// <summary>A sender has taken the component into its list, whoever asked for that.</summary>
    internal void Joined(ISender sender)
    {
        if (_heard == null)
        {
            _heard = [];
            WhenDestroyed(LeaveAll);
        }

        // Who has heard a hundred units must not keep them in memory.
        _heard.RemoveAll(static other => other is Component { IsDestroyed: true });
        _heard.Add(sender);
        if (HasEnded) LeaveAll();
    }

    internal void Left(ISender sender) => _heard?.Remove(sender);

    /// <summary>Does something at each change of a record, a collection or a sum of bonuses. Asked for twice it counts once.</summary>
    protected void Follow(IChanging? source, Action action)
    {
        if (source == null) return;
        if (_followed == null)
        {
            _followed = [];
            WhenDestroyed(() => Unfollow());
        }

        if (_followed.Contains((source, action))) return;
        _followed.Add((source, action));
        source.Changes.Add(action);
        if (HasEnded) Unfollow();
    }

    /// <summary>Lets go of one record, collection or sum, though the component lives on.</summary>
    protected void Unfollow(IChanging? source)
    {
        for (var i = FollowedCount - 1; i >= 0; i--)
            if (_followed![i].Source == source) LetGo(i);
    }

    /// <summary>
    /// Lets go of all that is followed, or of all but the first few. An item that is given another record does so before it
    /// follows that one.
    /// </summary>
    protected void Unfollow(int kept = 0)
    {
        for (var i = FollowedCount - 1; i >= kept; i--) LetGo(i);
    }

    private void LetGo(int index)
    {
        var (source, action) = _followed![index];
        source.Changes.Remove(action);
        _followed.RemoveAt(index);
    }

    private void LeaveAll()
    {
        foreach (var sender in _heard!.ToArray()) sender.RemoveSubscriber((ISubscriber)this);
        _heard.Clear();
    }
}
