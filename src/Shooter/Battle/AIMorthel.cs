using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The brain of a bot on foot. It looks for enemies as long as the battle lasts, and goes where a player would: about the map,
/// after whom it has seen, aside while it fights, and behind something while it is hurt or reloads.
/// </summary>
public class AIMorthel(SceneObject unit) : AI(unit)
{
    /// <summary>How near to its goal counts as there.</summary>
    private const float Near = 0.7f;

    /// <summary>The share of its hit points below which it would rather hide.</summary>
    private const float Hurt = 0.4f;

    /// <summary>Seconds for which somebody who has hidden does not do it again for his wounds.</summary>
    private const float Courage = 12;

    /// <summary>Somebody who wants to go and in this many seconds gets no farther than this stands before somebody else.</summary>
    private const float Patience = 0.8f;

    private const float LeastWay = 0.5f;

    /// <summary>Between so many points it chooses where to go next.</summary>
    private const int Choice = 4;

    private const float Standing = 1.3f;
    private const float Crouching = 0.7f;

    private BotFighter? _fighter;
    private HitPointsSystem? _body;
    private CapsuleCollider? _shape;
    private AIStatus _mood = AIStatus.Finder;
    private Vector3 _goal;
    private double _until;
    private double _brave;
    private Vector3 _passed;
    private double _passedAt;
    private bool _isThere;
    private bool _isCoverLow;

    private static World World => World.Current;

    private static double Now => World.Time.Now;

    /// <summary>The search never ends: this is what the bot does all the time.</summary>
    public override bool Search(bool enemy)
    {
        _fighter ??= Unit.GetComponent<BotFighter>();
        _body ??= Unit.GetComponent<HitPointsSystem>();
        if (_fighter == null || _body == null) return false;
        if (_mood == AIStatus.Fear && Now > _until) _brave = Now + Courage;
        var present = Feel(_fighter, _body);
        if (present != _mood || Now > _until) Decide(_fighter, present);
        if (MoveToPoint(_goal, Near) && !_isThere) Arrive(_fighter);
        StepAside();
        Crouch(_isThere && _isCoverLow && _mood == AIStatus.Fear);
        return false;
    }

    /// <summary>Who fights keeps his eyes on the enemy, wherever he goes.</summary>
    public override void AimintToPoint(Vector3 point) => _fighter?.Watched = _isThere ? _fighter.Watched : point;

    private AIStatus Feel(BotFighter fighter, HitPointsSystem body)
    {
        var isInDanger = fighter.Enemy != null || (_mood == AIStatus.Fear && fighter.Trace != null);
        if (isInDanger && (fighter.IsReloading || (body.HitPoints.Percent < Hurt && Now > _brave))) return AIStatus.Fear;
        if (fighter.Enemy != null) return AIStatus.Aggression;
        return fighter.Trace != null ? AIStatus.Interest : AIStatus.Calmness;
    }

    private void Decide(BotFighter fighter, AIStatus present)
    {
        (_mood, _isThere, _isCoverLow) = (present, false, false);
        (_goal, var seconds) = present switch
        {
            AIStatus.Fear => (Cover(fighter), World.Random.Range(2f, 3.5f)),
            AIStatus.Aggression => (Aside(fighter), World.Random.Range(0.7f, 1.9f)),
            AIStatus.Interest => (Ground(fighter.Trace!.Value), 8),
            // Nobody leaves his place before the battle has begun.
            _ => BotFighter.MayFire ? (Elsewhere(fighter), 15) : (Around(0.5f, 3), World.Random.Range(1f, 3f)),
        };
        _until = Now + seconds;
    }

    /// <summary>It stays for a moment and looks about.</summary>
    private void Arrive(BotFighter fighter)
    {
        _isThere = true;
        if (_mood is not (AIStatus.Calmness or AIStatus.Interest)) return;
        _until = Math.Min(_until, Now + World.Random.Range(0.2f, 1.6f));
        fighter.Watched = Around(4, 8);
        fighter.Forget();
    }

    private void StepAside()
    {
        if (Now - _passedAt < Patience) return;
        if (!_isThere && Vector3.Distance(_passed, Transform.Position) < LeastWay) (_goal, _until) = (Around(1.5f, 4), Now + Patience);
        (_passed, _passedAt) = (Transform.Position, Now);
    }

    private Vector3 Around(float nearest, float farthest)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(new Vector3(0, World.Random.Range(0f, 360f), 0)));
        return Ground(Transform.Position + (way * World.Random.Range(nearest, farthest)));
    }

    /// <summary>A point of one of the map's ways: of some, the one where most is to be expected. So nobody walks about alone for long.</summary>
    private Vector3 Elsewhere(BotFighter fighter)
    {
        var ways = ExtensionsBase.Instance<IWays>(StaticType.Ways);
        var points = Enumerable.Range(0, Choice).Select(_ => ways?.GetRandom()?.Waypoints.RandomElement()).OfType<Waypoint>().Select(static point => point.Position).ToList();
        return points.Count > 0 ? Ground(points.MinBy(fighter.NoiseAt)) : Around(5, 15);
    }

    /// <summary>A step to the side, from where the enemy can be seen and the weapon is at its best.</summary>
    private Vector3 Aside(BotFighter fighter)
    {
        var wish = Math.Clamp(fighter.Reach * 0.4f, 4, 14);
        var enemy = fighter.Enemy!.Transform.Position;
        return Enumerable.Range(0, 6).Select(_ => Around(1, 5)).MinBy(place =>
            MathF.Abs(Vector3.Distance(place, enemy) - wish) + (fighter.IsHidden(place, Standing) ? 20 : 0));
    }

    /// <summary>The nearest place behind something; a low thing asks for a crouch.</summary>
    private Vector3 Cover(BotFighter fighter)
    {
        var places = Enumerable.Range(0, 24).Select(i => Around(0.5f + (i * 0.3f), 1.5f + (i * 0.4f))).Where(place => fighter.IsHidden(place, Crouching));
        var found = places.OrderBy(place => Vector3.Distance(place, Transform.Position)).Cast<Vector3?>().FirstOrDefault();
        _isCoverLow = found is { } cover && !fighter.IsHidden(cover, Standing);
        return found ?? Around(4, 8);
    }

    private void Crouch(bool wanted)
    {
        _shape ??= Unit.GetComponent<CapsuleCollider>();
        if (_shape != null && _shape.Height < 1.5f != wanted) (Unit.GetComponent<IUnitController>() as ISubscriber)?.Reaction(Message.Button, [ButtonKey.Sit, ButtonMode.Down]);
    }
}
