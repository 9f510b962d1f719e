using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>
/// Comes on a cloud, makes a snowball and throws it, again and again, until he is hit. His parts stand in his template: what
/// is hit carries the tag "head" or "body".
/// </summary>
public class Snowman : VelmoreBase
{
    private const float ArrivalTime = 1.1f;
    private const float LaughTime = 0.8f;

    /// <summary>What a laugh takes in the picture.</summary>
    private const float WordsWide = 2.6f;
    private const float WordsHigh = 0.8f;
    private const float LeavingTime = 0.5f;

    /// <summary>For so long one sees him make the ball.</summary>
    private const float WindUp = 1.6f;

    /// <summary>By so much sooner he throws after somebody has missed.</summary>
    private const float Courage = 1.8f;

    private const int HeadDamage = 2;

    /// <summary>From his cloud to the top of his hat.</summary>
    private const float Tall = 2.7f;

    /// <summary>Half a cloud, and how much of it hangs below his feet.</summary>
    private const float HalfWidth = 1.6f;
    private const float Cloudy = 0.5f;

    public Transform? figure;
    public Transform? head;
    public Transform? cloud;

    /// <summary>The ball in his hand.</summary>
    public Transform? ball;

    public Template? thrown;

    /// <summary>What he says to a miss.</summary>
    public WorldText? laughter;

    private Vector3 _arrivesFrom;
    private Vector3 _speaksAt;
    private SnowBattle _battle = null!;
    private float _strength;
    private float _fullStrength;
    private float _untilThrow;
    private float _age;
    private float _laughs;
    private float _flinches;
    private float _leaves = -1;

    /// <summary>From 0 to 1: on his way below the words at the top.</summary>
    private float _sinks;

    public ReferenceUnitKelbrin Row { get; private set; } = null!;

    /// <summary>What is left of it, from 1 to 0.</summary>
    public float Strength => Math.Max(0, _strength / _fullStrength);

    public bool IsAlive => _strength > 0;

    public bool IsLeader => Row.isLeader;

    public Vector3 Face => head?.ToWorld(new Vector3(0, 0.4f, 0)) ?? Transform.Position;

    /// <summary>The place of his cloud.</summary>
    public Transform Home { get; private set; } = null!;

    /// <param name="battle">Hears what becomes of him.</param>
    /// <param name="row">Who he is.</param>
    /// <param name="home">Where his cloud stops.</param>
    /// <param name="way">From there to where he comes into sight.</param>
    public void Begin(SnowBattle battle, ReferenceUnitKelbrin row, Transform home, Vector3 way)
    {
        (_battle, Row, Home, _arrivesFrom) = (battle, row, home, way);
        _speaksAt = laughter?.Transform.LocalPosition ?? default;
        _strength = _fullStrength = Math.Max(1, row.settings[SettingName.HP].current);
        Reload();
        Move();
    }

    /// <summary>A hit in the head counts twice.</summary>
    public void Hit(bool isHead, Vector3 way, int power = 1)
    {
        if (!IsAlive) return;
        _strength -= power * (isHead ? HeadDamage : 1);
        _flinches = 1;
        Reload();
        _battle.Hurt(this, isHead);
        if (!IsAlive) Fall(isHead, way);
    }

    /// <summary>His leader has fallen. He loses his head over it, which counts as a hit there.</summary>
    public void Follow()
    {
        if (!IsAlive) return;
        _strength = 0;
        _battle.Hurt(this, isHead: true);
        Fall(isHead: true, Vector3.UnitX);
    }

    /// <summary>What he says would cover somebody, or his cloud.</summary>
    public bool Covers(Snowman other)
    {
        if (laughter == null) return false;
        var (own, size) = (Transform.WorldScale.X, other.Transform.WorldScale.X);
        var way = laughter.Transform.Position - (other.Transform.Position + new Vector3(0, 1.2f * size, 0));
        return MathF.Abs(way.X) < own + (1.2f * size) && MathF.Abs(way.Y) < (0.35f * own) + (1.8f * size);
    }

    /// <summary>Their words would lie on each other.</summary>
    public bool Interrupts(Snowman other)
    {
        if (laughter == null || other.laughter == null) return false;
        var way = laughter.Transform.Position - other.laughter.Transform.Position;
        return MathF.Abs(way.X) < WordsWide * Transform.WorldScale.X && MathF.Abs(way.Y) < WordsHigh * Transform.WorldScale.X;
    }

    /// <summary>Somebody has missed. Not all have room to say so.</summary>
    public void Laugh(bool isHeard)
    {
        if (!IsAlive) return;
        _laughs = LaughTime;
        laughter?.Value = isHeard ? "aim_laugh".Translate() : "";
        laughter?.Transform.LocalPosition = _speaksAt with { Y = Math.Min(_speaksAt.Y, (_battle.Room.Y - Transform.Position.Y) / Transform.WorldScale.Y) };
        _untilThrow = Math.Max(Math.Min(_untilThrow, WindUp), _untilThrow - Courage);
    }

    protected override void OnFrame()
    {
        if (_battle.IsPaused) return;
        var time = World.Time.Delta;
        _age += time;
        _laughs = Math.Max(0, _laughs - time);
        _flinches = Math.Max(0, _flinches - (time * 5));
        if (_leaves >= 0)
        {
            Leave(time);
            return;
        }

        Move();
        if (_battle is { IsRunning: true, IsPatient: false } && _age > ArrivalTime) _untilThrow -= time;
        if (_untilThrow <= 0) Throw();
        Pose();
    }

    private void Move()
    {
        var settings = Row.settings;
        var far = settings[SettingName.Radius].current;
        var phase = MathF.Max(0, _age - ArrivalTime) * settings[SettingName.Speed].current;
        var comes = 1 - Easing.OutBack.At(Math.Min(1, _age / ArrivalTime));
        var place = Home.Position + (_arrivesFrom * comes) + new Vector3(0, MathF.Sin(_age * 1.7f) * 0.08f, 0);
        if (Row.movePattern == UnitMovePattern.Run) place.X += Math.Min(0, _battle.Room.X - HalfWidth - far - Home.Position.X) + (MathF.Sin(phase) * far);
        // In battle everybody keeps his place; before and after it nobody stands behind words and buttons.
        _sinks = Math.Clamp(_sinks + (World.Time.Delta * (_battle.IsRunning ? -3 : 3)), 0, 1);
        var size = Transform.WorldScale.Y;
        place.Y -= _sinks * Math.Max(0, place.Y + (Tall * size) - _battle.Room.Y);
        place.Y += _sinks * Math.Max(0, _battle.Ground + (Cloudy * size) - place.Y);
        var hops = Row.movePattern == UnitMovePattern.Jump;
        // The whole leap is in the picture.
        if (hops) place.Y -= (1 - _sinks) * Math.Max(0, place.Y + ((Tall + far) * size) - _battle.Top);
        Transform.Position = place;
        if (figure == null || !hops) return;
        var free = Math.Clamp((_battle.Room.Y - place.Y) / size - Tall, 0, far);
        figure.LocalPosition = new Vector3(0, MathF.Abs(MathF.Sin(phase)) * float.Lerp(far, free, _sinks), 0);
    }

    /// <summary>Leans back while he makes the ball, shakes when he laughs, gets smaller with every hit.</summary>
    private void Pose()
    {
        var made = Math.Clamp(1 - (_untilThrow / WindUp), 0, 1);
        ball?.LocalScale = new Vector3(Math.Max(0.001f, made));
        var laugh = MathF.Abs(MathF.Sin(_laughs * 16)) * 0.12f * Math.Min(1, _laughs * 4);
        var size = 0.65f + (0.35f * _strength / _fullStrength);
        var low = 1 - (0.25f * _flinches) + laugh;
        figure?.LocalScale = size * new Vector3(2 - low, low, 2 - low);
        figure?.LocalEuler = new Vector3(0, 0, (-14 * made * made) + (MathF.Sin(_age * 2.1f) * 2));
        laughter?.Color = Color.White.WithAlpha(Math.Min(1, _laughs * 4));
        head?.LocalEuler = new Vector3(0, 0, (laugh * 100) + (MathF.Sin(_age * 1.3f) * 4));
    }

    private void Reload() => _untilThrow = Row.settings[SettingName.AtackDelay].RandomValue();

    private void Throw()
    {
        Reload();
        if (ball == null || thrown?.Create() is not { } flying) return;
        flying.Transform.Position = ball.Position;
        flying.Transform.LocalScale = ball.WorldScale;
        flying.GetComponent<Snowball>()?.thrower = Row;
        _battle.Thrown();
    }

    private void Fall(bool isHead, Vector3 way)
    {
        _leaves = 0;
        ball?.Object.SetActive(false);
        laughter?.Object.SetActive(false);
        if (head == null) return;
        head.Object.Tag = "";
        head.Object.SetParent(null);
        var speed = isHead ? (way * 9) + new Vector3(0, 5, 0) : new Vector3(way.X * 1.5f, 4, 0);
        head.Object.AddComponent<Tumble>(part => part.velocity = speed);
    }

    private void Leave(float time)
    {
        _leaves += time / LeavingTime;
        figure?.LocalScale = new Vector3(1 + (_leaves * 0.4f), Math.Max(0.001f, 1 - _leaves), 1 + (_leaves * 0.4f));
        cloud?.LocalScale = new Vector3(Math.Max(0.001f, 1 - (_leaves * _leaves)));
        if (_leaves >= 1) Object.Destroy();
    }
}
