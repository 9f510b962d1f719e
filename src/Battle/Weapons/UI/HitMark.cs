/*
 * Flashes an image for a short time after a hit that the player dealt or a kill. Reaction picks
 * colour, size and sound, Show restarts the countdown in _left, and OnFrame runs it down. Fade
 * turns the time left into opacity and scale.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Answers the player's own hits in his sight: a cross springs up, larger for a head and for whoever is out by it.</summary>
public class HitMark : UIBase, ISubscriber
{
    private const float Seconds = 0.28f;

    public Image? image;
    public Color body = Color.White;
    public Color head = new(1, 0.6f, 0.2f);
    public Color isOut = new(1, 0.3f, 0.25f);

    [ContentKey("sound")]
    public int sound = -1;

    private float _left;
    private float _size = 1;

    public void Reaction(Message message, object?[] parameters)
    {
        // A kill that follows a hit replaces its colour and size and starts the time anew.
        if (message == Message.Kills)
        {
            Show(isOut, 1.5f);
        }
        else if (message == Message.Hit && parameters.Get<HitRole>() == HitRole.Dealt)
        {
            var isHead = parameters.Get<ColliderType>() == ColliderType.Head;
            Show(isHead ? head : body, isHead ? 1.25f : 1);
            if (sound >= 0) Sounds?.Play(sound);
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        // With _left still 0 this makes the image fully transparent.
        Fade();
    }

    protected override void OnFrame()
    {
        if (_left <= 0) return;
        _left = MathF.Max(0, _left - World.Time.Delta);
        Fade();
    }

    private void Show(Color color, float size)
    {
        (_left, _size) = (Seconds, size);
        image?.Color = color;
        Fade();
    }

    private void Fade()
    {
        if (image == null) return;
        var share = _left / Seconds;
        image.Color = image.Color.WithAlpha(MathF.Min(1, share * 2));
        // Shrinks from 1.3 to 0.85 times _size: a head hit starts at 1.625, and at half time the
        // factor is 0.9625 with full opacity.
        image.Transform.LocalScale = new Vector3(_size * (0.85f + (0.45f * share * share)));
    }
}
