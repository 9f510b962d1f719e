/*
 * Makes a usable object's bodies pulse in brightness: SetHighlighted switches the component on,
 * each frame then scales the colours stored at the start, and switching it off puts them back.
 */
using Varnok.Engine;

namespace Varnok.INTERACTIVES;

/// <summary>Lets an object shine while it can be used.</summary>
public class Highlighter : Component, IHighlightableObject
{
    private const float Speed = 5;

    private readonly List<(StageBody Body, Color Color)> _bodies = [];
    private float _phase;

    public void SetHighlighted(bool value)
    {
        Enabled = value;
        _phase = 0;
    }

    protected override void OnStart()
    {
        foreach (var body in Object.GetComponentsInChildren<StageBody>()) _bodies.Add((body, body.Color));
        Enabled = false;
    }

    protected override void OnFrame()
    {
        _phase += World.Time.Delta * Speed;
        // The factor swings between 1.0 and 1.4, so a body never gets darker than its stored
        // colour.
        Shine(1.2f + (0.2f * MathF.Sin(_phase)));
    }

    protected override void OnDisable() => Shine(1);

    private void Shine(float light)
    {
        // Scales the stored colour, not the present one, or the factor would pile up frame by
        // frame.
        foreach (var (body, color) in _bodies)
            if (body.Exists()) body.Color = new Color(color.R * light, color.G * light, color.B * light, color.A);
    }
}
