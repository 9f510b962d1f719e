using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Something to shoot at: swings when it is hit, falls when it has had enough, and stands up again.</summary>
public class PracticeTarget : VelmoreBase, ICollider, ITeam
{
    private const float Stiffness = 140;
    private const float Damping = 9;
    private const float Flat = 84;

    /// <summary>How far it leans when the next hit will fell it: each hit is seen to count.</summary>
    private const float Tottering = 34;

    public float hitPoints = 60;

    /// <summary>Seconds that it lies.</summary>
    public float rest = 2.5f;

    /// <summary>The part that swings about its own foot.</summary>
    public Transform? board;

    /// <summary>Wanders from side to side by this way; zero to stand.</summary>
    public Vector3 path;

    /// <summary>Seconds there and back.</summary>
    public float seconds = 5;

    /// <summary>Praises the player's shot while the target lies; his turrets need none.</summary>
    public SceneObject? praise;

    private float _left;
    private float _lying;
    private float _angle;
    private float _spin;
    private Vector3 _start;
    private Collider[] _colliders = [];

    public string Name => Object.Name;
    public ITeam TeamController => this;

    /// <summary>Everybody's enemy.</summary>
    public int Team { get; set; } = -1;

    public bool IsStanding => _lying <= 0;

    public void Process(int performerId, Collider? collider, Settings parameters, Vector3 point, int team)
    {
        if (!IsStanding) return;
        var amount = parameters[SettingName.Damage].RandomValue();
        var role = HitNews.Tell(performerId, amount, point, Transform, ColliderType.Body);
        _spin += 90 + (amount * 5);
        _left -= amount;
        if (_left > 0) return;
        _lying = rest;
        praise?.SetActive(role == HitRole.Dealt && !World.FindAll<WEAPONS.Sentry>().Exists(turret => turret.weapon?.SettingsContainer.GetSettings() == parameters));
    }

    protected override void OnStart()
    {
        (_left, _start) = (hitPoints, Transform.Position);
        _colliders = [.. Object.GetComponentsInChildren<Collider>()];
        CollidersContainer?.AddCollidable(_colliders, this);
    }

    protected override void OnDestroy() => CollidersContainer?.RemoveCollidable(_colliders);

    protected override void OnPhysics()
    {
        var step = World.Time.Delta;
        if (path != Vector3.Zero) Transform.Position = _start + (path * MathF.Sin((float)World.Time.Now * MathF.Tau / seconds) / 2);
        if (_lying > 0 && (_lying -= step) <= 0)
        {
            _left = hitPoints;
            praise?.SetActive(false);
        }

        _spin += (((IsStanding ? Tottering * (1 - (_left / hitPoints)) : Flat) - _angle) * Stiffness - (_spin * Damping)) * step;
        _angle = Math.Clamp(_angle + (_spin * step), -20, 88);
        board?.LocalEuler = new Vector3(_angle, 0, 0);
    }
}
