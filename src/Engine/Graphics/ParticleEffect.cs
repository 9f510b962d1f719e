using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// A burst or a stream of small pictures inside the interface, drawn where its object stands in the hierarchy. Effects on
/// the objects right below belong to it: they start and stop with it.
/// </summary>
public sealed class ParticleEffect : Component, IDrawable
{
    private struct Particle
    {
        public Vector2 At;
        public Vector2 Speed;
        public float Age;
        public float Life;
        public float Size;
        public float Turn;
        public float Spin;
        public Sprite? Sprite;
        public Color Tint;
    }

    private Particle[] _particles = [];
    private SharedRandom _random = new(0);
    private int _count;
    private float _time;
    private float _due;
    private bool _emits;
    private Vector3 _origin;

    public ParticleSettings Settings { get; set; } = new();

    /// <summary>Plays by itself whenever the object is shown.</summary>
    public bool PlayOnEnable { get; set; } = true;

    /// <summary>True while particles come or live.</summary>
    public bool IsPlaying => _emits || _count > 0;

    /// <summary>Starts the effect; one that runs already goes on.</summary>
    public void Play()
    {
        foreach (var child in Object.Children) child.GetComponent<ParticleEffect>()?.Play();
        if (_emits) return;
        _origin = Transform.Position;
        _random = new SharedRandom(World.Random.Range(0, int.MaxValue));
        _emits = true;
        _time = 0;
        _due = 0;
        for (var i = 0; i < Settings.Burst; i++) Emit();
        if (Settings.Rate <= 0) _emits = false;
    }

    /// <summary>Lets no more particles come; those that live fade out, or go at once.</summary>
    public void Stop(bool clear = false)
    {
        _emits = false;
        if (clear) _count = 0;
        foreach (var child in Object.Children) child.GetComponent<ParticleEffect>()?.Stop(clear);
    }

    public void Restart()
    {
        Stop(clear: true);
        Play();
    }

    protected internal override void OnEnable()
    {
        if (PlayOnEnable) Restart();
    }

    protected internal override void OnDisable() => Stop(clear: true);

    protected internal override void OnFrame()
    {
        if (!IsPlaying) return;
        var delta = World.Time.Delta;
        if (Settings.StaysBehind) LeaveBehind();
        Move(delta);
        if (!_emits) return;
        _time += delta;
        for (_due += Settings.Rate * delta; _due >= 1; _due--) Emit();
        if (Settings.Duration > 0 && _time >= Settings.Duration) _emits = false;
    }

    public void Draw(DrawList list)
    {
        if (_count == 0) return;
        var place = Transform.World;
        var colors = Settings.Colors;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var particle = ref _particles[i];
            var life = particle.Age / particle.Life;
            var size = particle.Size * (Settings.SizeOverLife?.Evaluate(life) ?? 1);
            if (size <= 0) continue;
            var shape = particle.Sprite?.Size ?? Vector2.One;
            shape *= size / MathF.Max(shape.X, shape.Y);
            var turn = Settings.Aligned ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) : particle.Turn * Angles.ToRadians;
            var at = Matrix4x4.CreateRotationZ(turn);
            at.M41 = particle.At.X;
            at.M42 = particle.At.Y;
            list.Quad(particle.Sprite, at * place, new Rect(shape * -0.5f, shape), ColorAt(colors, life) * particle.Tint, Settings.Additive);
        }
    }

    /// <summary>Shifts the particles against the object's way, so that they stay where they are on the screen.</summary>
    private void LeaveBehind()
    {
        if (Transform.Position == _origin) return;
        var shift = Transform.ToLocal(_origin);
        _origin = Transform.Position;
        for (var i = 0; i < _count; i++) _particles[i].At += new Vector2(shift.X, shift.Y);
    }

    private void Move(float delta)
    {
        var keep = MathF.Pow(1 - Math.Clamp(Settings.Drag, 0, 1), delta);
        for (var i = 0; i < _count;)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
            {
                // Shifting keeps the order of drawing, so that nothing flickers.
                Array.Copy(_particles, i + 1, _particles, i, --_count - i);
                continue;
            }

            particle.Speed = (particle.Speed + (Settings.Gravity * delta)) * keep;
            particle.At += particle.Speed * delta;
            particle.Turn += particle.Spin * delta;
            i++;
        }
    }

    private void Emit()
    {
        var settings = Settings;
        if (_count >= settings.Limit) return;
        if (_count == _particles.Length) Array.Resize(ref _particles, Math.Min(settings.Limit, Math.Max(16, _count * 2)));
        var (sin, cos) = MathF.SinCos((settings.Direction + _random.Range(-settings.Spread, settings.Spread)) * Angles.ToRadians);
        var middle = Transform is RectTransform rect ? rect.Rect.Center : Vector2.Zero;
        _particles[_count++] = new Particle
        {
            At = middle + settings.Offset + (settings.Area * new Vector2(_random.Value - 0.5f, _random.Value - 0.5f)),
            Speed = new Vector2(cos, sin) * Between(settings.Speed),
            Life = MathF.Max(0.01f, Between(settings.Life)),
            Size = Between(settings.Size),
            Turn = Between(settings.Turn),
            Spin = Between(settings.Spin),
            Sprite = settings.Sprites.Length == 0 ? null : settings.Sprites[_random.Range(0, settings.Sprites.Length)],
            Tint = settings.Tints.Length == 0 ? Color.White : settings.Tints[_random.Range(0, settings.Tints.Length)],
        };
    }

    private float Between(Vector2 bounds) => _random.Range(bounds.X, bounds.Y);

    private static Color ColorAt(Color[] colors, float life)
    {
        if (colors.Length == 0) return Color.White;
        var at = life * (colors.Length - 1);
        var first = Math.Min((int)at, colors.Length - 1);
        return Color.Lerp(colors[first], colors[Math.Min(first + 1, colors.Length - 1)], at - first);
    }
}
