using System.Numerics;
using System.Runtime.CompilerServices;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>
/// What a view does on one occasion: a list of changes, each of one property of one widget or of the whole view. Changes
/// of the same property of the same target follow one another, all others run side by side.
/// </summary>
public sealed partial class UTAnimation
{
    /// <summary>The animated property, and which parts of a value it uses.</summary>
    public enum Type
    {
        /// <summary>x.</summary>
        Alpha = 0,

        /// <summary>x and y.</summary>
        Scale = 1,

        /// <summary>Offset from the anchors: x, y, and z if the item uses depth.</summary>
        Move = 2,

        /// <summary>Degrees about x, y and z, the short way round.</summary>
        Spin = 3,

        /// <summary>Red, green, blue, alpha.</summary>
        Color = 4,

        /// <summary>Width and height, as added to the parent's along stretched sides.</summary>
        Size = 5,
    }

    public bool enabled = true;

    /// <summary>Plays again and again until the view is told to stop.</summary>
    public bool cyclic;

    /// <summary>True from the start until the view has heard of the end.</summary>
    public bool isPlaying;

    /// <summary>Seconds before everything else.</summary>
    public float delay;

    /// <summary>The occasion.</summary>
    public UIAnimationEvent evnt;

    public List<Item> items = [];

    // For whoever shows or ends a view; the set itself plays the same.
    public bool disableOnComplete;
    public bool killOnComplete;
    public bool puppet;
    public float childrenAnimationInterval;

    public UTAnimation() { }

    public UTAnimation(UTView view, UIAnimationEvent e)
    {
        this.view = view;
        evnt = e;
    }

    /// <summary>The view that lists this set; it fills itself in.</summary>
    public UTView? view { get; internal set; }

    public int Count => items.Count;

    [IndexerName("AnimationItem")]
    public Item this[int index] { get => items[index]; set => items[index] = value; }

    /// <summary>Seconds of the longest line of changes, without what is drawn at random or depends on the index.</summary>
    public float TotalTime => items.GroupBy(static item => (item.type, item.target))
        .Select(static line => line.Sum(static item => MathF.Abs(item.delay) + MathF.Abs(item.time)))
        .DefaultIfEmpty().Max();

    /// <summary>Stops what plays and forgets the items.</summary>
    public void Clear()
    {
        ClearSequences();
        items.Clear();
        enabled = true;
    }

    public UTAnimation Add(Item item)
    {
        if (item.target != null) items.Add(item);
        return this;
    }

    public List<Item> Remove(Item item)
    {
        items.Remove(item);
        return items;
    }

    public void SetTime(float t) => items.ForEach(item => item.time = t);

    public void SetDelay(float d) => items.ForEach(item => item.delay = d);

    public void SetIBDDelay(float d) => items.ForEach(item => item.indexBasedDelay = d);

    public void SetEase(Ease e) => items.ForEach(item => item.ease = e);

    public void SetLoops(int n) => items.ForEach(item => item.loops = n);

    public void SetGlobalDelay(float d) => delay = d;

    /// <summary>Gives the first item of a kind another end value.</summary>
    public void SetValueForFirst(Type type, Vector4 value)
    {
        if (items.Find(item => item.type == type) is { } first) first.newValue = value;
    }

    public void SetValueForItem(int itemN, Vector4 value)
    {
        if (itemN >= 0 && itemN < items.Count) items[itemN].newValue = value;
    }

    /// <summary>The same set for another view. What has no object of its name there moves the whole view.</summary>
    public UTAnimation Clone(UTView targetView, UTAnimation? oldSet)
    {
        var from = oldSet ?? this;
        var clone = new UTAnimation(targetView, evnt) { cyclic = from.cyclic, delay = from.delay };
        foreach (var item in items)
        {
            var found = item.IsWhole || UTToolBox.FindDeepChild(targetView.Object, item.target!) == null;
            clone.Add(item.Clone(found ? UTToolBox.WholeViewAnimationTarget : item.target!));
        }

        return clone;
    }

    /// <summary>Takes over another set's items, which both then share.</summary>
    public void Set(UTAnimation fromSet)
    {
        cyclic = fromSet.cyclic;
        childrenAnimationInterval = fromSet.childrenAnimationInterval;
        view = fromSet.view;
        enabled = fromSet.enabled;
        delay = fromSet.delay;
        items = fromSet.items;
    }
}
