using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A value with bounds. Nothing forces the order of the three fields: operations keep the value inside, plain
/// assignments do not. The operators change their left operand and return it; clone first for a fresh result.
/// </summary>
public sealed class Clamper
{
    public float min;
    public float current;
    public float max;

    public Clamper() : this(0, 1, 1) { }

    public Clamper(float value) : this(0, value, value) { }

    public Clamper(float current, float max) : this(0, current, max) { }

    public Clamper(float min, float current, float max)
    {
        this.min = min;
        this.current = current;
        this.max = max;
    }

    public Clamper(JsonMap? dictionary)
    {
        min = ExtensionsBase.Extract<float>(dictionary, "min");
        current = ExtensionsBase.Extract<float>(dictionary, "current");
        max = ExtensionsBase.Extract<float>(dictionary, "max");
    }

    public static Clamper Zero => new(0, 0, 0);

    public float Max
    {
        get => max;
        set => max = value;
    }

    /// <summary>Where the value stands between its bounds; 0 for an empty range, beyond 0 to 1 when it lies outside.</summary>
    public float Percent => min < max ? (current - min) / (max - min) : 0;

    public bool Minimum => min >= current;

    public bool Peaked => current >= max;

    public static explicit operator float(Clamper value) => value.current;

    public static explicit operator Vector2(Clamper value) => new(value.current, value.max);

    public static explicit operator Clamper(Vector2 value) => new(value.X, value.Y);

    public static Clamper operator +(Clamper a, Clamper b) => a.Change(a.min + b.min, a.current + b.current, a.max + b.max);

    public static Clamper operator -(Clamper a, Clamper b) => a.Change(a.min - b.min, a.current - b.current, a.max - b.max);

    public static Clamper operator *(Clamper a, float factor) => a.Change(a.min * factor, a.current * factor, a.max * factor);

    public static Clamper operator /(Clamper a, float divisor) => a.Change(a.min / divisor, a.current / divisor, a.max / divisor);

    public static Clamper operator +(Clamper a, float delta) => a.Change(a.min, a.current + delta, a.max);

    public static Clamper operator -(Clamper a, float delta) => a.Change(a.min, a.current - delta, a.max);

    public Clamper Clone() => new(min, current, max);

    public JsonMap Serialize() => new() { ["min"] = min, ["current"] = current, ["max"] = max };

    /// <summary>The value that lies at a share of the range.</summary>
    public float GetPercent(float percent) => min + ((max - min) * percent);

    public float RandomValue() => World.Current.Random.Range(min, max);

    /// <summary>Draws with the current value as the threshold inside the range.</summary>
    public bool CheckRandom() => RandomValue() < current;

    public void Refresh() => current = max;

    public void Reset() => current = min;

    public void Clamp()
    {
        if (current >= max) current = max;
        if (current <= min) current = min;
    }

    public void Set(float current)
    {
        this.current = current;
        Clamp();
    }

    public void Set(float current, float max)
    {
        this.current = current;
        this.max = max;
    }

    public void Set(Clamper other)
    {
        min = other.min;
        current = other.current;
        max = other.max;
    }

    public void Plus(float value) => Set(current + value);

    public void SetByPercent(float percent) => Set(GetPercent(percent));

    /// <summary>Adds a random share of the maximum, drawn from the range.</summary>
    public void AdditionByPercent(Clamper range) => Set(current + (range.RandomValue() * max));

    public void ToInt()
    {
        min = MathF.Ceiling(min);
        current = MathF.Ceiling(current);
        max = MathF.Ceiling(max);
    }

    public override string ToString() => $"{DeviceText.Real(current)} | {DeviceText.Real(max)}";

    public string Info() => $"{DeviceText.Real(min)} | {DeviceText.Whole(current)} | {DeviceText.Real(max)}";

    /// <summary>The value as stat panels show it for a setting.</summary>
    public string ToString(SettingName setting) => setting switch
    {
        SettingName.Damage => $"{DeviceText.Whole(min)} - {DeviceText.Real(max)}",
        SettingName.Speed => $"{DeviceText.Real((long)max * 3.6f)} km/h",
        SettingName.AngularSpeed => $"{DeviceText.Whole(max)}°/sec",
        SettingName.Cooldown => $"{DeviceText.Whole(max)} sec",
        SettingName.Radius => $"{DeviceText.Whole(max)} m",
        _ => ((double)max).ToFormatNumberSimple(),
    };

    private Clamper Change(float min, float current, float max)
    {
        this.min = min;
        this.current = current;
        this.max = max;
        Clamp();
        return this;
    }
}
