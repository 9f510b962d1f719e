using System.Collections;
using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>News over the run. It comes with <see cref="Message.InformerShow"/> and goes by itself.</summary>
public abstract class Informer : Window
{
    /// <summary>Milliseconds.</summary>
    protected virtual int Vibration => 0;

    /// <summary>Closing at once takes away the news that shows now, this one's own too, so that it comes up anew.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message != Message.InformerShow || !pages.Contains(parameters.Get<Page>())) return;
        Close();
        if (Vibration > 0) VibrationSystem?.Vibrate(Vibration);
        Show(true, parameters);
    }
}

/// <summary>News whose title blinks.</summary>
public abstract class BlinkingInformer : Informer
{
    private const float Interval = 0.4f;

    private static readonly Color Red = new(1, 0, 0);

    public Text? captionLabel;
    public int defaultShowTime = 3;

    private Routine? _blink;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Close(defaultShowTime);
    }

    protected override void OnEnable() => _blink = StartRoutine(Blink());

    protected override void OnDisable() => StopRoutine(_blink);

    private IEnumerator Blink()
    {
        while (captionLabel != null)
        {
            captionLabel.Color = captionLabel.Color == Red ? Color.White : Red;
            yield return new WaitSeconds(Interval);
        }
    }
}

/// <summary>The best score is passed.</summary>
public class PanelNewTop : BlinkingInformer
{
    protected override int Vibration => 400;
}
