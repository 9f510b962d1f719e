using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets a caption blink in red and white. No game uses it.</summary>
public class ClassesTextBlincker : Component
{
    private const float Seconds = 0.4f;
    private static readonly Color Red = new(1, 0, 0);

    public Text? captionLabel;

    /// <summary>The routine ends by itself when the caption is hidden.</summary>
    protected override void OnEnable() => StartRoutine(Blink());

    private IEnumerator Blink()
    {
        while (captionLabel != null)
        {
            captionLabel.Color = captionLabel.Color == Red ? Color.White : Red;
            yield return new WaitSeconds(Seconds);
        }
    }
}
