using Varnok.Engine;

namespace Varnok;

/// <summary>The sphere with which everybody of a group touches what is near, and takes it for the group.</summary>
public class Attacker : VelmoreBase, ITouchSphere
{
    /// <summary>Seconds between two takes.</summary>
    public float time = 0.2f;

    private PController? _pController;

    /// <summary>When the sphere last took somebody, or its unit was taken.</summary>
    public double DelayTime { get; set; } = double.NegativeInfinity;

    /// <summary>That of the group; none while the unit is free.</summary>
    public Recruiter? Recruiter { get; set; }

    /// <summary>The group's leader; none for the leader himself.</summary>
    public PController? Owner { get; set; }

    public Collider? Collider => GetComponent<SphereCollider>();

    private PController? PController => _pController ??= Object.GetComponentInParent<PController>();

    private bool IsReady => World.Time.Now - DelayTime >= time;

    private bool IsLeader => PController?.AI is not AI { Main: false };

    protected override void OnTriggerEnter(Collider other)
    {
        if (Recruiter is not { IsMatchRunning: true, Player: { } group }) return;
        if (ColliderInfoContainer?.GetInfo(other) is not ColliderInfoHaslow info) return;
        // What lies there is entered once: who has just taken somebody would run through it in vain.
        if (info.isGift) TakeGift(info, group);
        else if (info.isBonus) TakeBonus(info, group);
        else if (info.IsCrash) Crash(info, group);
        else if (info.PController != null) Touch(info, group);
    }

    private void TakeGift(ColliderInfoHaslow info, PlayerHaslow group)
    {
        if (!IsLeader || info.Gift == null) return;
        info.Gift.Get(group.IsMine, group);
        group.IncrementStat("gift", 1);
    }

    private void TakeBonus(ColliderInfoHaslow info, PlayerHaslow group)
    {
        if (IsLeader && group.ColliderInfo is { } leader) info.Bonus?.Get(leader);
    }

    private void Crash(ColliderInfoHaslow info, PlayerHaslow group)
    {
        if (!IsReady || info.Crashable is not { } thing || thing.HP >= group.Count) return;
        if (thing.GetDamage(-1, thing.HP / 10, Transform.Position) && info.IsCar) group.IncrementStat("car", 1);
    }

    private void Touch(ColliderInfoHaslow info, PlayerHaslow group)
    {
        if (!IsReady || info == group.ColliderInfo) return;
        if (info.AI is { } brain && (brain.Neutral ? Owner == null : brain.Owner != null && brain.Owner == group.Controller)) return;
        // A leader can be taken once he is alone, but not by somebody who is alone himself.
        if (info.Player is { IsDead: false } rival && (rival.Count > 1 || group.Count < 2)) return;
        DelayTime = World.Time.Now;
        Recruiter!.SetMine(info, attack: true);
    }
}
