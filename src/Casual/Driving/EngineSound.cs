using Varnok.Engine;

namespace Varnok.DROMLET;

/// <summary>The purr of the player's car: higher with its speed, fuller while the pedal is down, silent between two runs.</summary>
public class EngineSound : VelmoreBase
{
    private const float Softest = 0.45f;

    /// <summary>How fast it follows what the car does.</summary>
    private const float Ease = 5;

    [ContentKey("sound")]
    public int sound = -1;

    private AudioSource? _source;
    private float _volume;
    private float _pitch;

    protected override void OnFrame()
    {
        if ((ExtensionsBase.Instance(StaticType.GameManager) as GameControllerDromlet)?.Vehicle is not { } car) return;
        var speed = car.rigidbody.Velocity.Length() / car.settings[SettingName.Speed].max;
        var runs = car.InputOn;
        if (!_source.Exists())
        {
            if (!runs || Sounds?.Play(sound, car.Transform.Position, true) is not { } source) return;
            _source = source;
            _source.Loop = true;
            (_volume, _pitch) = (0, 0.7f);
        }

        var ease = MathF.Min(1, World.Time.Delta * Ease);
        _volume += ((!runs ? 0 : Pedal.IsHeld(World) ? 1 : Softest) - _volume) * ease;
        _pitch += (0.7f + (0.6f * speed) - _pitch) * ease;
        _source!.Volume = _volume;
        _source.Pitch = _pitch;
    }

    protected override void OnDestroy() => _source?.Stop();
}
