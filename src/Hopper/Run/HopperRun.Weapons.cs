using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What comes out of chests and helps for a while. The last one replaces the one before.</summary>
public partial class HopperRun
{
    private const float ArrowInterval = 1.5f;
    private const float ArrowSpeed = 26;
    private const float PushBack = 1.5f;

    public Figure? weaponPicture;
    public SceneObject? arrow;

    private ReferenceWeaponVennic? _weapon;
    private float _weaponLeft;
    private float _untilArrow;
    private Enemy? _target;

    private void TakeWeapon(string id)
    {
        _weapon = GetRefs<ReferenceWeaponsVennic>(ReferenceType.Weapons)?.GetWeapon(id);
        if (_weapon == null) return;
        (_weaponLeft, _untilArrow) = (_weapon.Duration, 0.5f);
        weaponPicture?.Show(World.Sprites.Get(_weapon.Icon));
        weaponPicture?.Squash(6);
    }

    private void StepWeapon(float time)
    {
        FlyArrow(time);
        _weaponLeft -= time;
        if (_weaponLeft <= 0) _weapon = null;
        // It blinks before it goes.
        weaponPicture?.Object.SetActive(_weapon != null && (_weaponLeft > 2 || _weaponLeft % 0.3f < 0.18f));
        if (_weapon?.WeaponType == ReferenceWeaponVennic.WeaponVennicType.Bomb) ThrowBomb();
        if (_weapon?.WeaponType != ReferenceWeaponVennic.WeaponVennicType.Bow) return;
        _untilArrow -= time;
        if (_untilArrow > 0) return;
        _untilArrow = ArrowInterval;
        var next = _islands.Find(island => island.Number >= _at.Number && island.Enemy is { IsGone: false })?.Enemy;
        if (!IsInReach(next)) return;
        _target = next;
        arrow!.Transform.Position = new Vector3(hero!.Place + new Vector2(0.3f, 0.8f), -3);
    }

    /// <summary>One only, kept until somebody waits on the next island.</summary>
    private void ThrowBomb()
    {
        if (Next(_at)?.Enemy is not { } enemy || !IsInReach(enemy)) return;
        Strike(enemy, float.MaxValue);
        _weapon = null;
    }

    /// <summary>Whether a weapon gets there; bosses want to be beaten by hand.</summary>
    private bool IsInReach(Enemy? enemy) => enemy is { IsGone: false, Row.IsBoss: false } && enemy.Place.X - hero!.Place.X < view!.View.X;

    private void Strike(Enemy enemy, float damage) => Struck(enemy, enemy.Hit(damage));

    private void FlyArrow(float time)
    {
        _target = _target is { IsGone: false } ? Living(_target) : null;
        arrow!.SetActive(_target != null);
        if (_target == null) return;
        var place = arrow.Transform.Position;
        var way = _target.Place + new Vector2(0, _target.Head * 0.7f) - new Vector2(place.X, place.Y);
        var step = ArrowSpeed * time;
        if (way.Length() <= step)
        {
            Strike(_target, 1);
            return;
        }

        arrow.Transform.Position = place + new Vector3(Vector2.Normalize(way) * step, 0);
        arrow.Transform.LocalEuler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    /// <summary>Whether what the hero holds keeps him alive when somebody touches him.</summary>
    private bool Protects(Enemy enemy)
    {
        if (_weapon?.WeaponType is not (ReferenceWeaponVennic.WeaponVennicType.Shield or ReferenceWeaponVennic.WeaponVennicType.Sword)) return false;
        var away = enemy.Place.X > hero!.Place.X ? PushBack : -PushBack;
        if (_weapon.WeaponType == ReferenceWeaponVennic.WeaponVennicType.Sword) Struck(enemy, !enemy.Row.IsBoss && enemy.Hit(1, away * 3));
        else _weapon = null;
        enemy.Push(away);
        enemy.Stun(1);
        _safe = 0.3f;
        PlayEffect(Pock, hero.Place + new Vector2(0, 0.5f));
        return true;
    }
}
