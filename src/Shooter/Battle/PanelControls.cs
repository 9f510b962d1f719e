using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Tells the keys. Once the player walks, it stays long enough to be read, and fades.</summary>
public class PanelControls : UIBase, ISubscriber
{
    public CanvasGroup? canvasGroup;

    /// <summary>Seconds from the first step to the fading.</summary>
    public float readingTime = 6;

    private Routine? _fading;

    public override string Description { get; set; } = "";

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Axis || _fading != null || !Object.ActiveInHierarchy) return;
        if ((parameters.TryGetAxis(Axis.Horizontal, out var aside) && aside != 0) || (parameters.TryGetAxis(Axis.Vertical, out var ahead) && ahead != 0))
            _fading = StartRoutine(Fade());
    }

    protected override void OnStart() => Listen(StaticType.Input);

    private IEnumerator Fade()
    {
        yield return new WaitSeconds(readingTime);
        while (canvasGroup is { Alpha: > 0 })
        {
            canvasGroup.Alpha -= World.Time.Delta;
            yield return null;
        }

        Object.Destroy();
    }
}
