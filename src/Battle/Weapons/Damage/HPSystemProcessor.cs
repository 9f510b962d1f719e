using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok;

/// <summary>Turns a hit on a unit into damage.</summary>
public interface IHPSystemProcessor
{
    void Init(HitPointsSystem hpSystem);

    void Process(int performerId, Collider? collider, Settings parameters, int team);

    void Respawn();
}

/// <summary>What the ways to work out damage have in common.</summary>
public abstract class HPSystemProcessor : IHPSystemProcessor
{
    protected HitPointsSystem hpSystem = null!;
    protected bool isDestroyed;

    protected Clamper HitPoints => hpSystem.HitPoints;

    public virtual void Respawn()
    {
        isDestroyed = false;
        HitPoints.Refresh();
        hpSystem.RespawnComplete();
    }

    public virtual void Init(HitPointsSystem hpSystem) => this.hpSystem = hpSystem;

    public virtual void Process(int performerId, Collider? collider, Settings parameters, int team) => Log.Info("Process!", hpSystem);

    public virtual void Die(int performerId, INetPlayer? performer, ColliderType colliderType)
    {
        isDestroyed = true;
        hpSystem.Die(performerId, colliderType);
    }

    /// <summary>Draws the attacker's damage and counts it by what was hit. Round colliders are heads.</summary>
    protected (float Amount, ColliderType Type) Draw(Collider? collider, Settings parameters, bool whole)
    {
        var amount = parameters[SettingName.Damage].RandomValue();
        if (whole) amount = MathF.Truncate(amount);
        if (collider == null)
        {
            Log.Error($"{hpSystem.Name} collider is null!", hpSystem);
            return (amount, ColliderType.None);
        }

        if (hpSystem.Dependencies.TryGetValue(collider, out var dependence)) amount *= dependence.GetMultiplier(collider);
        return (amount, collider is SphereCollider ? ColliderType.Head : ColliderType.Body);
    }

    /// <summary>Tells the interface, which shows the number over the unit.</summary>
    protected void Show(int performerId, float amount, ColliderType type) =>
        HitNews.Tell(performerId, amount, hpSystem.Transform.Position, hpSystem.Transform, type);
}

/// <summary>Every hit counts, unless the match spares the own team: the way of all units.</summary>
public class SimpleHPSystemProcessor : HPSystemProcessor
{
    public override void Process(int performerId, Collider? collider, Settings parameters, int team)
    {
        base.Process(performerId, collider, parameters, team);
        if (IsSpared(performerId, team)) return;
        var (amount, type) = Draw(collider, parameters, whole: true);
        if (!HitPoints.Minimum) Show(performerId, amount, type);
        hpSystem.Damage(performerId, type, amount);
    }

    /// <summary>Nobody is spared his own shells. A stroke is nobody's, but has a team.</summary>
    private bool IsSpared(int performerId, int team) =>
        performerId != hpSystem.ViewID && ExtensionsBase.Instance<IMaster>(StaticType.Master) is { TeamDamage: false } master
        && (performerId == MeleeWeapon.Nobody ? team : master.GetPlayerByOwnerID(performerId)?.TeamID) == hpSystem.Team;
}

/// <summary>Spares the own team and tells the unit's subscribers of each hit. No game uses it.</summary>
public class LocalHPSystemProcessor : HPSystemProcessor
{
    public override void Process(int performerId, Collider? collider, Settings parameters, int team)
    {
        base.Process(performerId, collider, parameters, team);
        if (isDestroyed || team == hpSystem.Team) return;
        var (amount, type) = Draw(collider, parameters, whole: true);
        amount = MathF.Min(amount, HitPoints.current);
        hpSystem.Event(Message.Hit, HitType.None, amount);
        Show(performerId, amount, type);
        Subtract(performerId, amount);
    }

    protected void Subtract(int performerId, float amount)
    {
        HitPoints.current -= amount;
        Log.Info($"{hpSystem.Name} process '{amount}'! HP: '{HitPoints}'", hpSystem);
        if (HitPoints.current <= 0) Die(performerId, null, ColliderType.None);
    }
}

/// <summary>The same with the weapon's plain damage: neither chance nor heads. No game uses it.</summary>
public class MyHPSystemProcessor : LocalHPSystemProcessor
{
    public override void Process(int performerId, Collider? collider, Settings parameters, int team)
    {
        Log.Info("Process!", hpSystem);
        if (isDestroyed || team == hpSystem.Team) return;
        var amount = MathF.Truncate(parameters[SettingName.Damage].current);
        hpSystem.Event(Message.Hit, HitType.None, amount);
        Subtract(performerId, amount);
    }
}

/// <summary>For units whose hit points are kept elsewhere: reports the hit to the match and changes nothing. No game uses it.</summary>
public class RemoteHPSystemProcessor : HPSystemProcessor
{
    public override void Process(int performerId, Collider? collider, Settings parameters, int team)
    {
        Log.Info($"{hpSystem.Name} process: collider: {collider.GetName()}; parameters: {parameters}; performer: {performerId}; team: {team}", hpSystem);
        var (amount, type) = Draw(collider, parameters, whole: false);
        amount = MathF.Min(amount, HitPoints.current);
        var master = ExtensionsBase.Instance<IMaster>(StaticType.Master);
        if (master?.GetPlayerByOwnerID(performerId) is not { } performer)
        {
            Log.Error($"{hpSystem.Name} nwPlayer is null! PeformerId: {performerId}", hpSystem);
            return;
        }

        if (amount > 0 && performer.IsMine) Count(amount);
        if (!master.TeamDamage && performer.TeamID == hpSystem.Team)
        {
            Log.Info($"{hpSystem.Name} nwPlayer.TeamID == hpSystem.Team! Team: {team}", hpSystem);
            return;
        }

        hpSystem.Event(Message.Hit, HitPoints.Clone(), performer.Transform);
        if (performer.IsMine) master.Damage(performerId, hpSystem.ViewID, amount, type);
    }

    private static void Count(float amount)
    {
        ExtensionsBase.Reaction(StaticType.Statistics, Message.StatisticUpdate, StatisticParameter.Damage, amount, true);
        ExtensionsBase.Reaction(StaticType.Statistics, Message.StatisticUpdate, StatisticParameter.Hits, 1f, true);
        ExtensionsBase.Reaction(StaticType.UI, Message.BattleAchieveRequest, "iHit", (int)amount);
    }
}
