using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets a repeated picture glide over its parent without end: light on water.</summary>
public sealed class Drift : Component
{
    /// <summary>Reference pixels a second.</summary>
    public Vector2 Speed { get; set; }

    private Vector2 _at;

    protected override void OnCreate() => Move(0);

    protected override void OnFrame() => Move(World.Time.Delta);

    /// <summary>The picture reaches one tile over each edge, so that it can jump back unseen.</summary>
    private void Move(float seconds)
    {
        if (GetComponent<Image>()?.Sprite is not { } sprite) return;
        var tile = sprite.Size;
        _at += Speed * seconds;
        _at = new Vector2(_at.X % tile.X, _at.Y % tile.Y);
        Rect.Stretch(-tile.X, -tile.Y, -tile.X, -tile.Y);
        Rect.AnchoredPosition += _at;
    }
}
