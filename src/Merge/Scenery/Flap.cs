using Varnok.Engine;

namespace Varnok;

/// <summary>Lets a bird beat its wings a few times and glide on.</summary>
public sealed class Flap : Component
{
    private const int Beats = 4;

    /// <summary>The wings when they are down.</summary>
    public Sprite? Down { get; set; }

    /// <summary>Seconds of one beat, and of the glide after a few of them.</summary>
    public float Beat { get; set; } = 0.36f;
    public float Glide { get; set; } = 3;

    private Sprite? _up;

    protected override void OnFrame()
    {
        if (GetComponent<Image>() is not { } image) return;
        _up ??= image.Sprite;
        var time = (float)(World.Time.Now % ((Beats * Beat) + Glide));
        image.Sprite = time < Beats * Beat && time % Beat > Beat / 2 ? Down : _up;
    }
}
