/*
 * Shows the seconds left over an anchor: StartTime places it and starts a coroutine that writes
 * the numbers, while each frame checks whether the anchor was destroyed, and either of them can
 * remove the object.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Counts down over something that was used, and is gone at the end, or with it.</summary>
public class InteractiveTimer : ItemContext, IUIItem
{
    public Text? timerText;
    public Image? captionImage;

    private int _timer;

    public UIItemType ItemType => UIItemType.InteractiveTimer;

    public void Initialize(params object?[] parameters) => StartTime(parameters.Int(), parameters.Get<Transform>(), parameters.Str());

    public void DestroySelf() => Object.Destroy();

    public void StartTime(int seconds, Transform? anchor, string? image)
    {
        (_timer, localOffset) = (seconds, Vector3.Zero);
        SetTarget(anchor);
        if (!string.IsNullOrEmpty(image)) captionImage?.Sprite = ResourcesLoader?.Load<Sprite>(image);
        if (anchor == null) DestroySelf();
        else Coroutines?.StartStaticCoroutine(this, CountDown());
    }

    protected override void OnFrame()
    {
        if (target is { Object.IsDestroyed: true }) DestroySelf();
        else base.OnFrame();
    }

    /// <summary>Goes on while a menu hides it.</summary>
    private IEnumerator CountDown()
    {
        // With 3 it shows 3, 2 and 1 for a second each and then goes; with 0 it still shows 0 for
        // one second.
        do
        {
            timerText?.Value = _timer.ToString(CultureInfo.InvariantCulture);
            yield return new WaitSeconds(1);
            // The object may have been destroyed during the wait, for instance along with its
            // target, so this comes before the text is touched again.
            if (!this.Exists()) yield break;
        }
        while (--_timer >= 1);
        DestroySelf();
    }
}
