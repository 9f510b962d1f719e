using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What comes out of chests and helps for a while. The last one replaces the one before.</summary>
public partial class HopperRun
{
    private const float ArrowInterval = 1.5f;
    private const float PushBack = 1.5f;

    public Figure? weaponPicture;

    private ReferenceWeaponVennic? _weapon;
    private float _weaponLeft;
    private float _untilArrow;

    private void TakeWeapon(string id)
    {
        _weapon = ExtensionsBase.GetRefs<ReferenceWeaponsVennic>(ReferenceType.Weapons)?.GetWeapon(id);
        if (_weapon == null) return;
        (_weaponLeft, _untilArrow) = (_weapon.Duration, 0.5f);
        weaponPicture?.Show(World.Sprites.Get(_weapon.Icon));
        weaponPicture?.Squash(6);
        if (_weapon.WeaponType != ReferenceWeaponVennic.WeaponVennicType.Bomb) return;
        Shoot(Next(_at)?.Enemy, float.MaxValue);
        _weaponLeft = 1;
    }

    private void StepWeapon(float time)
    {
        _weaponLeft -= time;
        if (_weaponLeft <= 0) _weapon = null;
        // It blinks before it goes.
        weaponPicture?.Object.SetActive(_weapon != null && (_weaponLeft > 2 || _weaponLeft % 0.3f < 0.18f));
        if (_weapon?.WeaponType != ReferenceWeaponVennic.WeaponVennicType.Bow) return;
        _untilArrow -= time;
        if (_untilArrow > 0) return;
        _untilArrow = ArrowInterval;
        Shoot(_islands.Find(island => island.Number >= _at.Number && island.Enemy is { IsGone: false })?.Enemy, 1);
    }

    /// <summary>A shot from afar; bosses want to be beaten by hand.</summary>
    private void Shoot(Enemy? enemy, float damage)
    {
        if (enemy == null || enemy.Row.IsBoss || enemy.Place.X - hero!.Place.X > view!.View.X) return;
        Struck(enemy, enemy.Hit(damage));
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
