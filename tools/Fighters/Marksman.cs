using System.Numerics;
using Varnok.Engine;

namespace Varnok.Fighters;

public enum Skill
{
    /// <summary>Touches no key.</summary>
    Idle,

    /// <summary>Has never held such a thing: looks long for whom he sees, and seldom hits.</summary>
    Weak,

    /// <summary>Finds his opponents, but aims late and wide.</summary>
    New,

    /// <summary>Plays now and then.</summary>
    Fair,

    Sure,
}

/// <summary>Plays a battle with keys and mouse: goes to the nearest opponent, and fires at whom he sees.</summary>
public sealed class Marksman(HeadlessHost host, Skill skill = Skill.Sure, int seed = 1)
{
    /// <summary>Movements of the mouse for a degree.</summary>
    private const float Hand = 12;

    private const float Look = 0.1f;

    private readonly Vector3[] _way = new Vector3[3];
    private readonly Random _random = new(seed);
    private Vector2 _miss;
    private float _seen;

    /// <summary>Seconds from seeing somebody to the first shot, how many degrees aside he aims by then, and how much of the way his hand follows at a look.</summary>
    private (float Reaction, float Width, float Follow) Gifts => skill switch
    {
        Skill.Weak => (2.5f, 40, 0.15f),
        Skill.New => (1.2f, 14, 0.3f),
        Skill.Fair => (0.8f, 9, 0.4f),
        _ => (0, 0, 1),
    };

    public void Play(float seconds)
    {
        for (var left = seconds; left > 0; left -= Look)
        {
            if (skill != Skill.Idle) Act();
            host.Run(Look);
        }

        Keep(Key.W, false);
        Keep(Key.MouseLeft, false);
    }

    private static Vector3 ChestOf(Component unit) => unit.Transform.Position + new Vector3(0, 1.1f, 0);

    private void Act()
    {
        var camera = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Camera;
        if (camera == null || VelmoreBase.GameManager?.CurrentTransform is not { } own) return;
        var eye = camera.Transform.Position;
        var enemies = host.World.FindAll<HitPointsSystem>().Where(static unit => unit is { Team: not 0, HitPoints.Minimum: false })
            .OrderBy(unit => Vector3.Distance(unit.Transform.Position, own.Position)).ToList();
        var seen = enemies.Find(unit => !host.World.Physics.Line(eye, ChestOf(unit), host.World.Layers.Mask("Default", "Terrain"), triggers: false));
        var goal = seen != null ? ChestOf(seen) : enemies.Count > 0 ? Next(own.Position, enemies[0].Transform.Position) : eye + camera.Transform.Forward;
        var (wanted, now) = (Vector3.Normalize(goal - eye), camera.Transform.Forward);
        var aside = MathF.IEEERemainder(MathF.Atan2(wanted.X, wanted.Z) - MathF.Atan2(now.X, now.Z), MathF.Tau) / Angles.ToRadians;
        var up = (MathF.Asin(wanted.Y) - MathF.Asin(now.Y)) / Angles.ToRadians;
        _seen = seen == null ? 0 : _seen + Look;
        var miss = Miss();
        host.Hand.Look((aside + miss.X) * Hand * Gifts.Follow, (up + miss.Y) * Hand * Gifts.Follow);
        Keep(Key.W, seen == null);
        Keep(Key.MouseLeft, seen != null && _seen > Gifts.Reaction && MathF.Abs(aside) < 3 + Gifts.Width);
    }

    /// <summary>A hand wavers, less the longer it follows somebody.</summary>
    private Vector2 Miss()
    {
        if (Gifts.Width == 0) return Vector2.Zero;
        if (_random.Next(4) == 0) _miss = new Vector2(_random.NextSingle() - 0.5f, (_random.NextSingle() - 0.5f) / 2) * 2;
        return _miss * Gifts.Width / (1 + _seen);
    }

    private Vector3 Next(Vector3 from, Vector3 to) =>
        (host.World.Navigation.Corners(from, to, _way) > 1 ? _way[1] : to) + new Vector3(0, 1.6f, 0);

    private void Keep(Key key, bool held)
    {
        if (held) host.Hand.Hold(key);
        else host.Hand.Release(key);
    }
}
