/*
 * Simulates short-lived pictures and hands them to one of two drawing paths. Play emits the burst,
 * and OnFrame then ages and moves the living, emits at the set rate and ends the stream when its
 * duration is over. Both Draw methods read the same particle array: the one for the interface
 * places quads through the object's matrix, the other turns them towards the axes it is given.
 * Stopping without clearing leaves the living particles to run out in OnFrame.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// A burst or a stream of small pictures. On a rectangle it is a part of the interface, drawn where its object stands in the
/// hierarchy; on an object of the world cameras see it, and lengths are units of the world. Effects on the objects right
/// below belong to it: they start and stop with it.
/// </summary>
public sealed class ParticleEffect : Component, IDrawable, IStagePicture
{
    private struct Particle
    {
        /// <summary>Seen from the object; in the world with the world's axes.</summary>
        public Vector3 At;
        /// <summary>
        /// Units a second along the same axes as the position; its direction also sets the
        /// picture's angle when the settings ask for alignment.
        /// </summary>
        public Vector3 Speed;
        public float Age;
        public float Life;
        public float Size;
        /// <summary>
        /// In degrees, as is the spin that changes it each second; drawing ignores it for aligned
        /// particles.
        /// </summary>
        public float Turn;
        public float Spin;
        public Sprite? Sprite;
        public Color Tint;
    }

    /// <summary>
    /// The first _count entries are alive, oldest first; what lies behind them is left over and
    /// gets overwritten.
    /// </summary>
    private Particle[] _particles = [];
    private SharedRandom _random = new(0);
    private int _count;
    private float _time;
    /// <summary>
    /// Particles owed to the stream; the fraction below one is carried to the next frame.
    /// </summary>
    private float _due;
    private bool _emits;
    /// <summary>
    /// Where the object stood when the particles were last shifted against its movement.
    /// </summary>
    private Vector3 _origin;

    public ParticleSettings Settings { get; set; } = new();

    /// <summary>Plays by itself whenever the object is shown.</summary>
    public bool PlayOnEnable { get; set; } = true;

    /// <summary>True while particles come or live.</summary>
    public bool IsPlaying => _emits || _count > 0;

    /// <summary>Starts the effect; one that runs already goes on.</summary>
    public void Play()
    {
        // Children come before the early return, so a child that has run out starts again even
        // while this effect still emits.
        foreach (var child in Object.Children) child.GetComponent<ParticleEffect>()?.Play();
        if (_emits) return;
        _origin = Transform.Position;
        _random = new SharedRandom(World.Random.Range(0, int.MaxValue));
        _emits = true;
        _time = 0;
        _due = 0;
        for (var i = 0; i < Settings.Burst; i++) Emit();
        // A burst without a stream is finished here; IsPlaying stays true through the count until
        // the last particle dies.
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
        // Stopping comes first because Play returns early while the effect still emits.
        Stop(clear: true);
        Play();
    }

    protected internal override void OnEnable()
    {
        if (IsInWorld) World.Stage.Add(this);
        if (PlayOnEnable) Restart();
    }

    protected internal override void OnDisable()
    {
        if (IsInWorld) World.Stage.Remove(this);
        Stop(clear: true);
    }

    protected internal override void OnFrame()
    {
        if (!IsPlaying) return;
        var delta = World.Time.Delta;
        // Shifting must come before emitting, since new particles start at the object's present
        // place and must not be moved back with the old ones.
        if (Settings.StaysBehind) LeaveBehind();
        Move(delta);
        if (!_emits) return;
        _time += delta;
        // With a rate of 30 and a frame of 0.05 seconds, 1.5 are due: one is emitted and 0.5 stays
        // for the next frame.
        for (_due += Settings.Rate * delta; _due >= 1; _due--) Emit();
        // A duration of zero or less lets the stream run until it is stopped.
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
            // Stays below 1, because Move removes a particle once its age reaches its life.
            var life = particle.Age / particle.Life;
            var size = particle.Size * (Settings.SizeOverLife?.Evaluate(life) ?? 1);
            if (size <= 0) continue;
            var shape = particle.Sprite?.Size ?? Vector2.One;
            // The longer side gets the particle's size and the proportions stay: a 64 by 32
            // picture at size 10 becomes 10 by 5.
            shape *= size / MathF.Max(shape.X, shape.Y);
            var turn = Settings.Aligned ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) : particle.Turn * Angles.ToRadians;
            var at = Matrix4x4.CreateRotationZ(turn);
            at.M41 = particle.At.X;
            at.M42 = particle.At.Y;
            // The particle's own turn and position apply first, then the object's matrix, so the
            // particles follow the object's rotation and scale.
            list.Quad(particle.Sprite, at * place, new Rect(shape * -0.5f, shape), ColorAt(colors, life) * particle.Tint, Settings.Additive);
        }
    }

    Vector3 IStagePicture.Middle => Transform.Position;

    void IStagePicture.Draw(StageQuads quads)
    {
        var place = Transform.Position;
        // One scale serves all directions. The object's rotation is left out here because
        // positions and speeds already have the world's axes.
        var scale = Transform.WorldScale.X;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var particle = ref _particles[i];
            var life = particle.Age / particle.Life;
            var size = particle.Size * scale * (Settings.SizeOverLife?.Evaluate(life) ?? 1);
            if (size <= 0) continue;
            var shape = particle.Sprite?.Size ?? Vector2.One;
            // Halved because the right and up vectors below reach from the middle to the edges.
            shape *= size / MathF.Max(shape.X, shape.Y) / 2;
            // The angle of the speed as seen on the plane of the quads' axes, so that a streak
            // points along its visible path.
            var turn = Settings.Aligned ? MathF.Atan2(Vector3.Dot(particle.Speed, quads.Up), Vector3.Dot(particle.Speed, quads.Right)) : particle.Turn * Angles.ToRadians;
            var (sin, cos) = MathF.SinCos(turn);
            var right = (quads.Right * cos) + (quads.Up * sin);
            var up = (quads.Up * cos) - (quads.Right * sin);
            quads.Quad(particle.Sprite, place + (particle.At * scale), right * shape.X, up * shape.Y, ColorAt(Settings.Colors, life) * particle.Tint, Settings.Additive);
        }
    }

    private bool IsInWorld => Transform is not RectTransform;

    /// <summary>Shifts the particles against the object's way, so that they stay where they are on the screen.</summary>
    private void LeaveBehind()
    {
        if (Transform.Position == _origin) return;
        // Drawing multiplies positions by the scale, so the world's shift is divided by it: a move
        // of 6 at scale 2 shifts particles by -3. On a rectangle, the old position in local units
        // is itself the shift.
        var shift = IsInWorld ? (_origin - Transform.Position) / Transform.WorldScale.X : Transform.ToLocal(_origin) with { Z = 0 };
        _origin = Transform.Position;
        for (var i = 0; i < _count; i++) _particles[i].At += shift;
    }

    private void Move(float delta)
    {
        // Drag is the share of speed lost in a second, whatever the frame rate: 0.5 keeps half
        // after one second, and two frames of half a second keep about 0.707 each.
        var keep = MathF.Pow(1 - Math.Clamp(Settings.Drag, 0, 1), delta);
        for (var i = 0; i < _count;)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
            {
                // Shifting keeps the order of drawing, so that nothing flickers.
                Array.Copy(_particles, i + 1, _particles, i, --_count - i);
                // The index stays, because the next particle has moved into this place.
                continue;
            }

            particle.Speed = (particle.Speed + (new Vector3(Settings.Gravity, 0) * delta)) * keep;
            particle.At += particle.Speed * delta;
            particle.Turn += particle.Spin * delta;
            i++;
        }
    }

    private void Emit()
    {
        var settings = Settings;
        if (_count >= settings.Limit) return;
        // Room starts at 16 and doubles, but is capped at the limit: with a limit of 20 it grows
        // from 16 to 20. The check above ensures that the new size exceeds the count.
        if (_count == _particles.Length) Array.Resize(ref _particles, Math.Min(settings.Limit, Math.Max(16, _count * 2)));
        var (at, way) = IsInWorld ? StartInWorld() : StartOnRectangle();
        _particles[_count++] = new Particle
        {
            At = at,
            Speed = way * Between(settings.Speed),
            Life = MathF.Max(0.01f, Between(settings.Life)),
            Size = Between(settings.Size),
            Turn = Between(settings.Turn),
            Spin = Between(settings.Spin),
            Sprite = settings.Sprites.Length == 0 ? null : settings.Sprites[_random.Range(0, settings.Sprites.Length)],
            Tint = settings.Tints.Length == 0 ? Color.White : settings.Tints[_random.Range(0, settings.Tints.Length)],
        };
    }

    private (Vector3 At, Vector3 Way) StartOnRectangle()
    {
        var (sin, cos) = MathF.SinCos((Settings.Direction + _random.Range(-Settings.Spread, Settings.Spread)) * Angles.ToRadians);
        var middle = Transform is RectTransform rect ? rect.Rect.Center : Vector2.Zero;
        // The area is centred on the rectangle's middle plus the offset, so a particle starts at
        // most half its width and height away.
        return (new Vector3(middle + Settings.Offset + (Settings.Area * new Vector2(_random.Value - 0.5f, _random.Value - 0.5f)), 0), new Vector3(cos, sin, 0));
    }

    /// <summary>Somewhere in a cone about the direction, which leads from the object's front upwards.</summary>
    private (Vector3 At, Vector3 Way) StartInWorld()
    {
        var turn = Transform.Rotation;
        // Direction 0 leads along the object's Z axis and 90 along its Y axis. The side vector
        // stands at right angles to it, and with the X axis spans the circle around the cone.
        var (up, ahead) = MathF.SinCos(Settings.Direction * Angles.ToRadians);
        var axis = new Vector3(0, up, ahead);
        var side = new Vector3(0, ahead, -up);
        var (sin, cos) = MathF.SinCos(_random.Range(0, MathF.Tau));
        var across = (Vector3.UnitX * cos) + (side * sin);
        // Evenly over the cap of the ball that the cone cuts out.
        var along = _random.Range(MathF.Cos(MathF.Min(Settings.Spread, 180) * Angles.ToRadians), 1);
        // The share across completes the way to length 1, so the speed setting alone decides how
        // fast a particle is. A spread of 60 draws the share along the axis from 0.5 to 1; the
        // lower bound of zero guards the root against rounding.
        var way = (axis * along) + (across * MathF.Sqrt(MathF.Max(0, 1 - (along * along))));
        // The area lies flat in X and Z, and the offset's second part lifts it along Y.
        var at = new Vector3(Settings.Offset.X + (Settings.Area.X * (_random.Value - 0.5f)), Settings.Offset.Y, Settings.Area.Y * (_random.Value - 0.5f));
        // Only the rotation is applied here; drawing adds the object's position and scale.
        return (Vector3.Transform(at, turn), Vector3.Transform(way, turn));
    }

    private float Between(Vector2 bounds) => _random.Range(bounds.X, bounds.Y);

    private static Color ColorAt(Color[] colors, float life)
    {
        if (colors.Length == 0) return Color.White;
        // Colours are spaced evenly over the life: with three of them, 0.75 gives 1.5, halfway
        // between the second and the third. The limits on the indices keep the last colour within
        // the array.
        var at = life * (colors.Length - 1);
        var first = Math.Min((int)at, colors.Length - 1);
        return Color.Lerp(colors[first], colors[Math.Min(first + 1, colors.Length - 1)], at - first);
    }
}
