using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Holds requests for pop-ups and hands them out one at a time, so that they open one after another: every window asks
/// for the next one when it hides. News from the main screen never pushes away a window that the player has opened since.
/// </summary>
public class EventsQueue : StaticBehaviour, IEventsQueue
{
    private readonly List<EventData> _queue = [];
    private Routine? _sendRoutine;
    private double _heldUntil;
    private bool _isCovered;

    public override StaticType StaticType => StaticType.EventsQueue;

    public void AddToQueue(StaticType emitter, Message message, bool immediate, params object?[] parameters)
    {
        _queue.Add(new EventData(emitter, message, parameters) { FromMainScreen = !_isCovered });
        Log.Info($"Add event to queue: {emitter}, {message}, {immediate}, {parameters.ToStringDebug()}", this);
        if (immediate) SendFromQueue();
    }

    public void SendFromQueue()
    {
        if (_sendRoutine is { IsDone: false } || _queue.Count == 0) return;
        Log.Info($"SendFromQueue: {_queue[0].Parameters.ToStringDebug()}".FormatString("color:magenta"), this);
        _sendRoutine = StartRoutine(Delivery());
    }

    public void Hold(float seconds) => _heldUntil = Math.Max(_heldUntil, World.Time.Now + seconds);

    public void RemoveFromQueue(Page page)
    {
        var index = _queue.FindIndex(entry => entry.Parameters.Get<Page>() == page);
        if (index >= 0) _queue.RemoveAt(index);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetPage) return;
        var (page, wasCovered) = (parameters.Get<Page>(), _isCovered);
        _isCovered = page is not (Page.None or Page.Base or Page.Main or Page.CharacterMessage);
        // Not every page is a window that would ask when it hides. A hint is one, and is read first.
        if (wasCovered && !_isCovered && page != Page.CharacterMessage) SendFromQueue();
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private IEnumerator Delivery()
    {
        // Whoever closes a window may hold the next one back in the same frame.
        do yield return EndOfFrame.Wait;
        while (World.Time.Now < _heldUntil);
        // The windows that are to hear it are still being made.
        if (UI is UIMain hub && hub.SwappedInFrame == World.Time.Frame) yield return EndOfFrame.Wait;

        // After a failed delivery, or one that is no page, no window will open, so none would ask for the next entry when it closes.
        while (_queue.Count > 0 && !(_isCovered && _queue[0].FromMainScreen) && !Send(_queue[0])) { }
    }

    /// <summary>Delivers an entry and takes it out, whatever its receivers do.</summary>
    private bool Send(EventData entry)
    {
        try
        {
            entry.Send();
            return entry.Message == Message.RequestPage;
        }
        catch (Exception fault)
        {
            Log.Fault(fault, this);
            return false;
        }
        finally
        {
            _queue.Remove(entry);
        }
    }
}
