/*
 * Builds tween sequences from the items of a set, starts them together and tells the view when the
 * longest has ended. Play calls CreateSequences, which drops the lines of the last play and passes
 * each item that has a target to Append. Append adds its tweens to the line that LineOf finds or
 * makes for the same property and target. All tweens are built before any runs, so each line
 * remembers in End where it will lead. The ids in _lines are also entered in the view's
 * animationsID, and ClearSequences takes them out of both.
 */
using System.Numerics;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>Turning a set into sequences of the tween service.</summary>
public sealed partial class UTAnimation
{
    /// <summary>
    /// Stands in for a time of zero or less, so that even an immediate change runs as a tween and
    /// its line has an end to report.
    /// </summary>
    private const float ShortestTime = 0.001f;

    /// <summary>One for each property of each target, in the order in which they were made.</summary>
    private readonly List<Line> _lines = [];

    /// <summary>The ids of the sequences of the last play.</summary>
    internal IEnumerable<string> Sequences => _lines.Select(static line => line.Id);

    /// <summary>
    /// Plays from the present values; what still runs of the last play stops where it is. A set that has nothing to play
    /// ends at once.
    /// </summary>
    public void Play(int IBDIndex)
    {
        if (!enabled && view != null) UTDebug.Log(DebugType.Animation, view, "{0} set is disabled", evnt);
        if (!enabled || VelmoreBase.TweenService is not { } service || !CreateSequences(service, IBDIndex))
        {
            // The view hears of this end from within Play, before the caller gets control back.
            CallBack(empty: true);
            return;
        }

        isPlaying = true;
        // There is a first line, because CreateSequences returned true. With lines of 1, 2 and 2
        // seconds the third is chosen: of equals the last, which is also restarted last.
        var longest = _lines[0];
        foreach (var line in _lines)
            if (line.Seconds >= longest.Seconds) longest = line;
        // Registered before the restart, so that even a very short line can't end unheard. The
        // shorter lines end without notice.
        service.OnComplete(longest.Id, () => CallBack(empty: false));
        foreach (var line in _lines) service.Restart(line.Id);
    }

    private void CallBack(bool empty)
    {
        // Cleared before the view is told, because a view that plays the set again from its
        // callback would otherwise have the new true overwritten.
        isPlaying = false;
        view?.AnimationCallBack(evnt, empty);
    }

    private void ClearSequences()
    {
        foreach (var line in _lines)
        {
            VelmoreBase.TweenService?.Kill(line.Id);
            view?.animationsID.Remove(line.Id);
        }

        _lines.Clear();
    }

    private bool CreateSequences(ITweenAnimation service, int IBDIndex)
    {
        // Without this LineOf would find the lines of the last play and append to them.
        ClearSequences();
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            item.IBDIndex = IBDIndex;
            if (CalcTarget(item) is { } target) Append(service, item, target);
            else if (view != null) UTDebug.Log(DebugType.Animation, view, "Animation item error at {0}; {1}; Line №{2}", view.FullName, evnt, i);
        }

        // Measured only after the loop, since each further item of a line makes it longer.
        foreach (var line in _lines) line.Seconds = service.GetDuration(line.Id);
        return _lines.Count > 0;
    }

    /// <summary>The widget or the view that an item moves; nothing where it can't be moved so.</summary>
    private UTTweenable? CalcTarget(Item item)
    {
        if (view == null) return null;
        if (!item.IsWhole) return view.TryGetWidget(item.target!, out var widget) ? new UTTweenable(widget.Widget) : null;
        // A view's tweenable has no Graphic, so there is no colour to read or set.
        if (item.type is Type.Color or Type.Size) return null;
        // Fading a whole view works through its CanvasGroup. Without one the alpha code would fall
        // back to a Graphic, which a view lacks.
        if (item.type == Type.Alpha) view.Object.GetOrAdd<CanvasGroup>();
        return new UTTweenable(view.Rect);
    }

    private void Append(ITweenAnimation service, Item item, UTTweenable target)
    {
        var line = LineOf(service, item);
        // A later item of a line starts where the earlier one will lead, as nothing has moved yet.
        // If the first moves x from 0 to 100, a relative 50 after it starts at 100 and ends at
        // 150.
        item.startValue = line.End ?? GetCurrentValue(target, item.type);
        var seconds = item.time + UTToolBox.GetRandomF(item.rndTime, false);
        var end = CalcEndValue(item);
        var legs = Math.Max(1, item.loops);
        // An even number of ways ends where it began. From 10 with a relative 40, one or three
        // ways lead to 50, two lead back to 10.
        item.resValue = legs % 2 == 0 ? item.startValue : item.relative ? item.startValue + end : end;
        line.End = item.resValue;

        // With a delay of 0.5, an index delay of 0.1 and index 3 the pause is 0.8 seconds. It
        // precedes this item only, unlike the set's delay.
        var pause = item.delay + (item.indexBasedDelay * item.IBDIndex);
        if (pause > 0) service.AppendInterval(line.Id, pause);
        var leg = (seconds > 0 ? seconds : ShortestTime) / legs;
        for (var i = 0; i < legs; i++)
        {
            var back = i % 2 == 1;
            var tween = CreateTween(service, target, back ? item.startValue : end, item.type, leg);
            // The way back aims at the start value itself, so only ways forth may count as
            // relative. From 10 with a relative 40 they go to 50, to 10 and to 50.
            service.SetRelative(tween, item.relative && !back);
            service.SetEase(tween, item.ease);
            service.Append(line.Id, tween);
        }
    }

    private Line LineOf(ITweenAnimation service, Item item)
    {
        // Both spellings of the whole view become the empty name and so share a line.
        var name = item.IsWhole ? "" : item.target!;
        foreach (var known in _lines)
            if (known.Type == item.type && known.Target == name) return known;

        var line = new Line(name, item.type, service.CreateSequence($"{view!.ID}_{item.type}_{(view.animationBlocksInputGlobal ? "_B" : "")}", true));
        _lines.Add(line);
        service.SetTarget(line.Id, view.Rect);
        // Added once as each line is made, so that all lines wait equally long.
        service.AppendInterval(line.Id, delay);
        view.animationsID.Add(line.Id);
        return line;
    }

    private static Vector4 GetCurrentValue(UTTweenable target, Type type) => type switch
    {
        Type.Alpha => Item.ParseV4(GroupOf(target)?.Alpha ?? target.Graphic!.Color.A),
        Type.Scale => Item.ParseV4(target.Rect.LocalScale),
        Type.Move => Item.ParseV4(target.Rect.Anchored3D()),
        Type.Spin => Item.ParseV4(target.Rect.LocalEuler),
        Type.Color => Item.ParseV4(target.Graphic!.Color),
        _ => new Vector4(target.Rect.SizeDelta, 0, 0),
    };

    /// <summary>The end as the tween takes it: a value, or what is added to the start.</summary>
    private static Vector4 CalcEndValue(Item item)
    {
        var value = item.random ? CalcRandomValue(item) : item.newValue;
        // Turns the sign of all parts together: (30, -10) becomes (-30, 10).
        if (item.random && item.rNegative && UTToolBox.GetRandom(2, false) == 0) value = -value;
        // Parts that the property doesn't use are set so that they change nothing. A move without
        // depth adds 0 if relative, otherwise it aims at the z where it starts.
        return item.type switch
        {
            Type.Alpha => value with { Y = 0, Z = 0, W = 0 },
            Type.Scale => value with { Z = item.relative ? 0 : 1, W = 0 },
            Type.Move => value with { Z = item.useDepth ? value.Z : item.relative ? 0 : item.startValue.Z, W = 0 },
            Type.Spin => value with { W = 0 },
            _ => value,
        };
    }

    private static Vector4 CalcRandomValue(Item item)
    {
        var (wanted, signs) = (item.newValue, item.rNegative);
        // A relative item needs an offset, so its draw begins at zero and not at the present
        // value.
        var from = item.relative ? Vector4.Zero : item.startValue;
        switch (item.type)
        {
            case Type.Alpha:
                return wanted with { X = Between(from.X, wanted.X) };
            case Type.Scale or Type.Move when item.relative:
                return new Vector4(UTToolBox.GetRandomF(wanted.X, signs), UTToolBox.GetRandomF(wanted.Y, signs), 0, 0);
            case Type.Scale or Type.Move:
                return new Vector4(Between(from.X, wanted.X), Between(from.Y, wanted.Y), 0, 0);
            case Type.Spin:
                return new Vector4(Between(0, wanted.X), Between(0, wanted.Y), Between(0, wanted.Z), 0);
            case Type.Color:
                return new Vector4(Between(from.X, wanted.X), Between(from.Y, wanted.Y), Between(from.Z, wanted.Z), item.useDepth ? Between(from.W, wanted.W) : from.W);
            default:
                return wanted;
        }

        static float Between(float a, float b) => a + UTToolBox.GetRandomF(b - a, false);
    }

    private static string CreateTween(ITweenAnimation service, UTTweenable target, Vector4 value, Type type, float seconds)
    {
        var (rect, graphic) = (target.Rect, target.Graphic);
        switch (type)
        {
            case Type.Alpha when GroupOf(target) is { } group:
                return service.To(() => group.Alpha, alpha => group.Alpha = alpha, value.X, seconds);
            case Type.Alpha:
                // Reads the colour anew at each step and replaces only its alpha, so red, green
                // and blue keep what others set meanwhile.
                return service.To(() => graphic!.Color.A, alpha => graphic!.Color = UTToolBox.SetAlpha(graphic.Color, alpha), value.X, seconds);
            case Type.Scale:
                return service.To(() => rect.LocalScale, scale => rect.LocalScale = scale, Item.ParseVector(value), seconds);
            case Type.Move:
                return service.To(rect.Anchored3D, rect.SetAnchored3D, Item.ParseVector(value), seconds);
            case Type.Spin:
                return service.RotateLocal(rect, Item.ParseSpin(value), seconds);
            case Type.Color:
                return service.To(() => graphic!.Color, color => graphic!.Color = color, Item.ParseColor(value), seconds);
            default:
                return service.To(() => rect.SizeDelta, size => rect.SizeDelta = size, Item.ParseSize(value), seconds);
        }
    }

    /// <summary>
    /// Asks the object itself, because a tweenable made from a widget leaves its Group null even if
    /// the object has one.
    /// </summary>
    private static CanvasGroup? GroupOf(UTTweenable target) => target.Rect.Object.GetComponent<CanvasGroup>();

    /// <summary>The changes of one property of one target, which follow one another.</summary>
    private sealed class Line(string target, Type type, string id)
    {
        public string Target => target;
        public Type Type => type;
        public string Id => id;
        public float Seconds { get; set; }

        /// <summary>Where the changes so far lead.</summary>
        public Vector4? End { get; set; }
    }
}
