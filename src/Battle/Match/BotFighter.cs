using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Makes a bot fight beside whatever else it does: it aims at the nearest enemy on a free line within its weapon's reach, and
/// fires with a human's delay and spread.
/// </summary>
public class BotFighter : VelmoreBase
{
    private const float LookAround = 0.2f;
    private const float EyeHeight = 1.5f;
    private const float ChestHeight = 1.1f;

    public BotSkill skill = new();

    private IUnitController? unit;
    private IHitPointsSystem? own;
    private Transform? aim;
    private IHitPointsSystem? enemy;
    private Vector3 miss;
    private float wait;
    private float seen;

    /// <summary>Where a match is played, nobody shoots before it has begun.</summary>
    private static bool MayFire => ExtensionsBase.Instance<GameRules>(StaticType.GameRules)?.Processor is not { Phase: not GamePhase.Game };

    protected override void OnStart()
    {
        unit = GetComponent<IUnitController>();
        own = GetComponent<IHitPointsSystem>();
        aim = new SceneObject("aim", Object).Transform;
        // A bot strolls until somebody makes it run.
        unit?.SettingsContainer.GetSetting(SettingName.Speed).current = skill.pace;
        (unit as ISubscriber)?.Reaction(Message.Button, [ButtonKey.Walk, ButtonMode.Down]);
    }

    protected override void OnFrame()
    {
        if (unit == null || own is not { HitPoints.Minimum: false } || unit.WeaponSwitcher?.CurrentWeapon is not ISubscriber weapon) return;
        if ((wait -= World.Time.Delta) <= 0) Look(weapon);
        if (enemy == null) return;
        var target = enemy.Object.Transform.Position + new Vector3(0, ChestHeight, 0);
        aim!.Position = target + (miss * (Vector3.Distance(Transform.Position, target) * skill.spread));
        (unit as ISubscriber)?.Reaction(Message.Aiming, [new Ray(Transform.Position, target - Transform.Position), target]);
        if (!MayFire) return;
        seen += World.Time.Delta;
        if (seen > skill.reaction && (seen - skill.reaction) % (skill.burst + skill.pause) < skill.burst) Fire(weapon);
    }

    /// <summary>Presses the trigger anew each time, so that slow weapons fire as well.</summary>
    private static void Fire(ISubscriber weapon)
    {
        weapon.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Down]);
        weapon.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Press]);
        weapon.Reaction(Message.Button, [ButtonKey.Fire1, ButtonMode.Up]);
    }

    private void Look(ISubscriber weapon)
    {
        wait = LookAround;
        // Not at heads: that would end it with one shot.
        miss = World.Random.InBall();
        miss.Y = -MathF.Abs(miss.Y);
        var found = FindEnemy();
        if (found == enemy) return;
        enemy = found;
        seen = 0;
        weapon.Reaction(Message.Targetting, [found == null ? null : aim]);
    }

    private IHitPointsSystem? FindEnemy()
    {
        var eye = Transform.Position + new Vector3(0, EyeHeight, 0);
        var nearest = unit!.WeaponSwitcher!.CurrentWeapon!.SettingsContainer.GetSetting(SettingName.Scope).current;
        IHitPointsSystem? found = null;
        foreach (var other in ExtensionsBase.Instance<HitPointsContainer>(StaticType.HitPointsContainer)?.All ?? [])
        {
            if (other.TeamController?.Team == own!.TeamController?.Team || other.HitPoints.Minimum) continue;
            var place = other.Object.Transform.Position + new Vector3(0, ChestHeight, 0);
            var distance = Vector3.Distance(eye, place);
            if (distance >= nearest || World.Physics.Line(eye, place, World.Layers.Mask("Default", "Terrain"), triggers: false)) continue;
            (found, nearest) = (other, distance);
        }

        return found;
    }
}
