namespace Varnok.Engine;

/// <summary>Lets a picture appear softly, such as the shade behind a window.</summary>
public sealed class FadeIn : Component
{
    private float? _rest;
    private ValueTween<float>? _fade;

    public float Seconds { get; set; } = 0.15f;

    protected internal override void OnEnable()
    {
        if (GetComponent<Graphic>() is not { } graphic) return;
        var rest = _rest ??= graphic.Alpha;
        graphic.Alpha = 0;
        _fade = World.Tweens.To(() => graphic.Alpha, alpha => graphic.Alpha = alpha, rest, Seconds);
    }

    protected internal override void OnDisable() => _fade?.Kill();
}
