using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Fires along its line: by mouse or space bar.</summary>
public class WeaponControllerKelbrin : VelmoreBase
{
    /// <summary>A press that comes a little too early still counts.</summary>
    private const float Patience = 0.12f;

    private const float Kick = 0.35f;

    /// <summary>In so many seconds the line comes when a level begins, and goes when it ends: it crosses no words.</summary>
    private const float Glow = 0.2f;

    [ContentKey("row")]
    public string weaponID = "";

    /// <summary>Where bullets begin.</summary>
    public Transform? bulletPoint;

    /// <summary>Shows where the next one goes.</summary>
    public LineRenderer? ray;

    public float rayLength = 1;

    [ContentKey("sound")]
    public int fireSound = -1;

    [EffectSelector]
    public int fireEffect = -1;

    private PlayerControllerKelbrin? _player;
    private Vector3 _rest;
    private float _wait;
    private float _asked = -1;
    private float _glow;

    public ReferenceWeaponKelbrin? Weapon { get; private set; }

    private static bool IsBetweenLevels => ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is { IsRunning: false };

    public void InitialData()
    {
        Weapon = GetRef<ReferenceWeaponKelbrin>(ReferenceType.Weapons, weaponID);
        if (Weapon == null) return;
        rayLength = Weapon.settings[SettingName.AttackLength].current;
        Log.Info($"rayLength{rayLength}", this);
        RayStartPosition();
    }

    public void RayStartPosition() => ray?.Points = [Vector3.Zero, Vector3.UnitZ * rayLength];

    public void Fire()
    {
        if (Weapon == null || bulletPoint == null || ResourcesLoader?.Load<Template>(Weapon.bulletPrefab) is not { } template) return;
        var shot = template.Create(bulletPoint.Object);
        // Below the mount they would go on turning with it.
        foreach (var bullet in shot.GetComponentsInChildren<BulletKelbrin>()) bullet.Object.SetParent(null);
        if (shot.Parent != null) shot.Destroy();

        _wait = Weapon.settings[SettingName.Cooldown].current;
        if (fireSound >= 0) Sounds?.Play(fireSound);
        if (fireEffect >= 0) Effects?.Play(fireEffect, bulletPoint.Position, bulletPoint.Rotation);
        _player?.Recoil();
        (Weapon.Data as DataWeaponKelbrin)?.IncrementShots(1);
    }

    protected override void OnStart()
    {
        _player = Object.GetComponentInParent<PlayerControllerKelbrin>();
        _rest = Transform.LocalPosition;
        InitialData();
    }

    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is { IsPaused: true }) return;
        var time = World.Time.Delta;
        _wait -= time;
        _asked -= time;
        if (IsPressed()) _asked = Patience;
        if (_asked >= 0 && _wait <= 0)
        {
            _asked = -1;
            Fire();
        }

        // Reloading shows: the weapon comes forward again, and its line with it.
        var left = Weapon?.settings[SettingName.Cooldown].current is > 0 and var whole ? Math.Clamp(_wait / whole, 0, 1) : 0;
        Transform.LocalPosition = _rest - (Vector3.UnitZ * (Kick * left * left));
        _glow = Math.Clamp(_glow + (IsBetweenLevels ? -time / Glow : time / Glow), 0, 1);
        var bright = _glow * (1 - (0.75f * left));
        ray?.Colors = [Color.White.WithAlpha(bright), Color.White.WithAlpha(bright), Color.White.WithAlpha(bright * 0.8f), Color.White.WithAlpha(0)];
    }

    /// <summary>Between two levels nobody shoots, and a press on a button is meant for the button.</summary>
    private bool IsPressed()
    {
        if (IsBetweenLevels) return false;
        var input = World.Input;
        return (input.KeyPressed(Key.Space) && !World.UI.Focus.IsShown) || (input.PointerPressed(0) && World.UI.Hit(input.PointerPosition) == null);
    }
}
