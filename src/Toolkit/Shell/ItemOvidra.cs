using System.Collections;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.UI.OVIDRA;

/// <summary>An item of the shell: it has a view, which opens when the item is first filled.</summary>
public abstract class ItemOvidra : UIBase, IUIItem, IUIItemRect, IUIItemView
{
    /// <summary>Takes the item's size too.</summary>
    public RectTransform? frame;

    private UTView? _view;
    private bool _first = true;

    public UTView? View => _view ??= GetComponent<UTView>();

    public abstract UIItemType ItemType { get; }

    Transform IUIItemView.View => Transform;

    public void DestroySelf() => Object.Destroy();

    /// <summary>Takes the item's number and, if one is given, its size.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        View?.index = parameters.Int();
        if (parameters.Get<Vector2?>() is { } size)
        {
            Rect.SizeDelta = size;
            frame?.SizeDelta = size;
        }

        if (!_first) return;
        _first = false;
        View?.PlayAnimation(UIAnimationEvent.Open);
    }

    /// <summary>One step of <see cref="RepeatAction"/>.</summary>
    public virtual void RepeatedAction(int counter, int count, float interval) { }

    /// <summary>All steps are done, or the item is gone.</summary>
    public virtual void OnRepeatedActionComplete() { }

    /// <summary>Runs the item's own step so many times, one each interval or each frame.</summary>
    public void RepeatAction(int count, float interval) => RepeatCustomAction(RepeatedAction, count, interval);

    public void RepeatCustomAction(Action<int, int, float> action, int count, float interval) => Start(Repeat(action, count, interval));

    /// <summary>Does something later, unless the item is gone by then.</summary>
    public void DelayedAction(float delay, Action action) => Start(After(delay, action));

    /// <summary>Also a hidden item goes on.</summary>
    private void Start(IEnumerator steps)
    {
        if (Coroutines is { } host) host.StartStaticCoroutine(new object(), steps);
        else StartRoutine(steps);
    }

    private IEnumerator After(float delay, Action action)
    {
        yield return new WaitSeconds(delay);
        if (this.Exists()) action();
    }

    private IEnumerator Repeat(Action<int, int, float> action, int count, float interval)
    {
        for (var counter = 0; counter < count && this.Exists(); counter++)
        {
            action(counter, count, interval);
            yield return interval == 0 ? EndOfFrame.Wait : new WaitSeconds(interval);
        }

        OnRepeatedActionComplete();
    }
}
