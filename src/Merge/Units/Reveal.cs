using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows a picture as a shadow at first, and then in a flash as it is.</summary>
public class Reveal : Component
{
    private static readonly Color Shadow = new(0.06f, 0.1f, 0.16f);

    public Image? image;

    /// <summary>Seconds of guessing.</summary>
    public float delay = 0.7f;

    /// <summary>Bursts that go with the flash; they don't play by themselves.</summary>
    public List<ParticleEffect> bursts = [];

    protected override void OnEnable()
    {
        if (image == null) return;
        image.Color = Shadow;
        StartRoutine(Show(image));
    }

    private IEnumerator Show(Image image)
    {
        yield return new WaitSeconds(delay);
        foreach (var burst in bursts) burst.Restart();
        var flash = World.Tweens.To(() => image.Color, color => image.Color = color, Color.White, 0.12f);
        flash.Target = image.Object;
        yield return flash;
    }
}
