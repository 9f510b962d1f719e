using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// He has one button: held, he crouches and gathers force; let go, he hops. His flight is worked out here, in the steps of
/// the physics; where he lands and whom he meets is the run's business.
/// </summary>
public class Hero : VelmoreBase
{
    private const float Gravity = 9.81f;
    private const float BounceTime = 0.45f;

    /// <summary>So far from an edge both feet are on the ground.</summary>
    private const float Foothold = 0.15f;

    /// <summary>The row of the table of players by which he hops.</summary>
    public string playerId = "players.main";

    private ReferencePlayerVennic? _rules;
    private DataUnitVennic? _skin;
    private float _rest;
    private float _flight;

    public ReferencePlayerVennic Rules => _rules ??= GetRef<ReferencePlayerVennic>(ReferenceType.Players, playerId)!;

    public Figure Figure => GetComponent<Figure>()!;

    /// <summary>His feet.</summary>
    public Vector2 Place { get; private set; }

    public Vector2 Speed { get; private set; }

    /// <summary>What he stands on; nothing while he flies.</summary>
    public Island? Ground { get; private set; }

    /// <summary>Nothing holds him any more: he only falls.</summary>
    public bool IsLost { get; private set; }

    /// <summary>What the power bar holds, 0 to 1.</summary>
    public float Power { get; private set; } = 1;

    /// <summary>Force of the hop that would come now, 0 to 1.</summary>
    public float Charge { get; private set; }

    public bool IsCharging { get; private set; }

    public float FlightTime => _flight;

    /// <summary>1 to the right, -1 to the left.</summary>
    public int Direction { get; set; } = 1;

    public void Wear(DataUnitVennic? skin)
    {
        _skin = skin;
        Figure.Show(skin?.Reference?.UnitSprite);
    }

    public void Stand(Island island, float x)
    {
        (Ground, Place, Speed) = (island, new Vector2(x, island.Top), default);
        (IsLost, IsCharging, Charge, Power, Direction) = (false, false, 0, 1, 1);
        Figure.Lean = 0;
        Figure.Rest = 1;
        Figure.Show(_skin?.Reference?.UnitSprite);
        Transform.Position = In3(Place);
    }

    public void Land(Island island)
    {
        Figure.Squash(Speed.Y * 0.45f);
        Figure.Lean = 0;
        var left = island.Left + Foothold;
        (Ground, Place, Speed) = (island, new Vector2(Math.Clamp(Place.X, left, Math.Max(left, island.Right - Foothold)), island.Top), default);
        GetComponent<Body>()!.MovePosition(In3(Place));
        _rest = Rules.jumpDelay;
    }

    /// <summary>Springs off somebody's head. Without a way he comes down on the same head again.</summary>
    public void Bounce(float way = 0, float higher = 1)
    {
        Ground = null;
        _flight = 0;
        var up = Gravity * Rules.gravityScale * BounceTime / 2 * higher;
        Speed = new Vector2(way / BounceTime, up);
        Figure.Squash(7);
    }

    /// <summary>Thrown off: he turns over and falls past all islands.</summary>
    public void Lose(Vector2 speed, bool hit)
    {
        if (IsLost) return;
        IsLost = true;
        Ground = null;
        IsCharging = false;
        Figure.Rest = 1;
        Speed = speed;
        Figure.Show(hit ? _skin?.Reference?.UnitDeadSplashSprite : _skin?.Reference?.UnitDeadFlySprite);
    }

    /// <summary>Gathers no more force and stays where he is, as when the player pauses while he holds.</summary>
    public void Relax()
    {
        if (!IsCharging) return;
        (IsCharging, Charge) = (false, 0);
        Crouch();
    }

    /// <summary>He has run into the side of an island, or stands on nothing.</summary>
    public void Drop()
    {
        Ground = null;
        Speed = new Vector2(0, Math.Min(0, Speed.Y));
    }

    /// <summary>The way of a hop with a force, after a time.</summary>
    public Vector2 After(float charge, float time)
    {
        var up = Rules.jumpForce + ((Rules.maximumJumpForce - Rules.jumpForce) * charge);
        return Place + new Vector2(Direction * Rules.jumpSpeed * time, (up * time) - (Gravity * Rules.gravityScale * time * time / 2));
    }

    /// <summary>One step of the physics. Returns whether he hopped off.</summary>
    public bool Step(float time, bool isHeld)
    {
        Power = Math.Min(1, Power + (Rules.powerBarRestoringSpeed * time));
        if (IsLost) Figure.Lean -= 420 * time * Direction;
        if (Ground == null)
        {
            Fly(time);
            return false;
        }

        _rest -= time;
        Figure.IsMirrored = Direction < 0;
        Crouch();
        if (isHeld && _rest <= 0)
        {
            IsCharging = true;
            Charge = Math.Min(Power, Charge + (time / Rules.jumpMovementDuration));
            return false;
        }

        if (!IsCharging) return false;
        Hop();
        return true;
    }

    private void Crouch()
    {
        Figure.Rest = 1 + ((Rules.finalScaleCoefficent - 1) * Charge);
        Figure.Sink = Rules.finalPositionCoefficent * Charge;
        if (_skin?.Reference is not { } row || GetComponent<BoxCollider>() is not { } box) return;
        box.Size = new Vector3(Vector2.Lerp(row.NormalColliderSize, row.SplashedColliderSize, Charge), 1);
        box.Center = new Vector3(Vector2.Lerp(row.NormalColliderOffset, row.SplashedColliderOffset, Charge), 0);
    }

    private void Hop()
    {
        Speed = new Vector2(Direction * Rules.jumpSpeed, Rules.jumpForce + ((Rules.maximumJumpForce - Rules.jumpForce) * Charge));
        Power = Math.Max(0, Power - Rules.powerCostPerOneMove);
        (Ground, IsCharging, Charge, _flight) = (null, false, 0, 0);
        Crouch();
        Figure.Squash(9);
    }

    private void Fly(float time)
    {
        _flight += time;
        var across = Speed.X - (Math.Sign(Speed.X) * Math.Min(MathF.Abs(Speed.X), Rules.linearDrag * time));
        Speed = new Vector2(across, Math.Max(-Rules.maximumSpeed, Speed.Y - (Gravity * Rules.gravityScale * time)));
        Place += Speed * time;
        if (!IsLost) Figure.Lean = Math.Clamp(-Speed.Y * 1.6f, -18, 18) * Math.Sign(Speed.X);
        GetComponent<Body>()!.MovePosition(In3(Place));
    }

    private static Vector3 In3(Vector2 place) => new(place, -2);
}
