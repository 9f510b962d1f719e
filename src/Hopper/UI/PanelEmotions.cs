/*
 * Turns ShowEmotion messages into bubbles and takes them away after a time. Reaction reads the
 * target, the duration and the content, Show creates the bubble, and a routine running End
 * destroys it later. _bubbles pairs each item with its routine so that Clear can stop both.
 */
using System.Collections;
using Varnok.Engine;
using Varnok.UI;

namespace Varnok.VENNIC;

/// <summary>What heroes, enemies and allies say and feel, in bubbles beside them.</summary>
public class PanelEmotions : VelmoreBase, ISubscriber
{
    /// <summary>Seconds, where nobody says how long.</summary>
    public float showTime = 2;

    private readonly List<(Routine Routine, IUIItem Item)> _bubbles = [];

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.ShowEmotion) return;
        // A true flag means removing the bubbles instead of adding one, and nothing else in the
        // message is read.
        if (parameters.Get<bool>())
        {
            Clear();
            return;
        }

        var root = parameters.Get<Transform>();
        if (root == null) Log.Error("Error: Try to show emotion on Null parent transform!", this);
        // A time of 0 counts as none given and becomes showTime.
        var time = parameters.Get<float>() is var wanted and not 0 ? wanted : showTime;
        // Text wins over a picture when both are sent, and with neither no bubble appears.
        if (parameters.Str() is { Length: > 0 } text) Show(UIItemType.ItemTextEmotion, root, text, time);
        else if (parameters.Get<Sprite>() is { } picture) Show(UIItemType.ItemSpriteEmotion, root, picture, time);
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void Clear()
    {
        foreach (var (routine, item) in _bubbles)
        {
            StopRoutine(routine);
            if (item is Component { IsDestroyed: false }) item.DestroySelf();
        }

        _bubbles.Clear();
    }

    private void Show(UIItemType type, Transform? root, object content, float time)
    {
        // Bubbles may have ended by time or destroyed themselves through Leave, so dead entries
        // are dropped before a new one is added.
        _bubbles.RemoveAll(static bubble => bubble.Item is Component { IsDestroyed: true });
        if (type.Create<IUIItem>(Transform, root, content) is { } item) _bubbles.Add((StartRoutine(End(item, time)), item));
    }

    private static IEnumerator End(IUIItem item, float time)
    {
        yield return new WaitSeconds(time);
        // The routine belongs to the panel and not to the bubble, so the bubble may be gone
        // already when the time is up.
        if (item is Component { IsDestroyed: false }) item.DestroySelf();
    }
}
