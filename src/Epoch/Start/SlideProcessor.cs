using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>A picture of the intro. It goes after a while, or when the player wants the next one.</summary>
public class SlideProcessor : VelmoreBase
{
    /// <summary>What is seen of the slide.</summary>
    public RectTransform? rect;

    public float maxDelay = 10;
    public Button? nextButton;

    private Routine? _closePlay;

    public Action? OnNext { get; set; }

    public RectTransform? Rectangle => rect;
    public float MaxDelay => maxDelay;

    public void StartSlide()
    {
        Object.SetActive(true);
        rect?.Object.SetActive(true);
        _closePlay?.Stop();
        _closePlay = StartRoutine(Close(maxDelay));
    }

    public void OnClickNext()
    {
        _closePlay?.Stop();
        _closePlay = StartRoutine(Close(0));
    }

    protected override void OnCreate()
    {
        nextButton.OnPress(OnClickNext);
    }

    private IEnumerator Close(float time)
    {
        yield return time > 0 ? new WaitSeconds(time) : null;
        rect?.Object.SetActive(false);
        OnNext?.Invoke();
    }
}
