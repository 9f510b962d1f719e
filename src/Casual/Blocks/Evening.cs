using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>Lets evening fall over the table for a moment, so that windows and lamps shine, and then another morning come.</summary>
public class Evening : Component
{
    private const float Falling = 1.1f;

    public FieldController? field;
    public DirectionalLight? sun;

    /// <summary>What the evening makes of the sun, and of what lies in the shade.</summary>
    public Color light;
    public Color shade;

    private (Color Light, Color Shade) _day;
    private float _left;
    private float _strength;

    /// <summary>Nobody builds now: there is something to look at.</summary>
    public bool IsFalling => _left > 0;

    /// <summary>Falls now, and is over after so many seconds.</summary>
    public void Fall(float seconds) => _left = seconds;

    protected override void OnStart() => _day = (sun?.Color ?? default, sun?.Shade ?? default);

    protected override void OnFrame()
    {
        if (_left <= 0 || sun == null) return;
        _left -= World.Time.Delta;
        _strength = _left <= 0 ? 0 : Math.Clamp(_strength + ((_left > Falling ? 1 : -1) * World.Time.Delta / Falling), 0, 1);
        sun.Color = Color.Lerp(_day.Light, light, _strength);
        sun.Shade = Color.Lerp(_day.Shade, shade, _strength);
        field?.LightWindows(_strength);
    }
}
