/*
 * Decides whether somebody may enter a leader's group and carries out the change. Contact with the
 * trigger during a match calls SetMine without attack, which takes only people who neither lead
 * nor have an owner; with attack it can also kill a rival leader or steal a follower. SetMine gets
 * the refusals over first, then counts, plays sounds, takes a place in the formation, joins the
 * newcomer and tells PlayerHaslow. Init must come first, since SetMine refuses everybody until the
 * controller and the player are found.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The sphere around a leader that gathers free people, and the one place where somebody changes hands: he joins, is stolen
/// from a smaller group, or was a leader who stood alone.
/// </summary>
public class Recruiter : VelmoreBase
{
    private const int KillBonus = -1;

    /// <summary>The first ring has one place more.</summary>
    public int positionsInLine = 7;

    /// <summary>From ring to ring.</summary>
    public float positionsSize = 1.5f;

    private readonly Trail _trail = new();
    private Formation? _formation;
    private DataUnitHaslow? _dataUnit;
    private ISoundSettings? _soundSettings;
    private EffectSettings? _effectSettings;
    private PController? _pController;
    private PlayerHaslow? _player;
    private int _kills;

    public int Kills => _kills;

    public SphereCollider? Collider { get; private set; }

    public PController? PController => _pController;

    public PlayerHaslow? Player => _player;

    public AI? AI => _pController?.AI as AI;

    public CustomizerHaslow? Customizer => Leader?.Customizer;

    /// <summary>The way that the leader has gone.</summary>
    public Trail Trail => _trail;

    /// <summary>Between two matches nobody takes anybody.</summary>
    public bool IsMatchRunning => Manager is { IsRunning: true };

    /// <summary>The place of the next one to join.</summary>
    public Transform NextPosition => (_formation ??= new Formation(new SceneObject("Points_Root", Object).Transform, positionsInLine, positionsSize)).Take();

    private static GameManagerHaslow? Manager => ExtensionsBase.Instance(StaticType.GameManager) as GameManagerHaslow;

    private ColliderInfoHaslow? Leader => _pController?.ColliderInfo as ColliderInfoHaslow;

    private bool IsMine => _pController is { IsMine: true };

    /// <summary>
    /// Has to run before OnStart, which reaches the leader through the controller found here;
    /// otherwise his attacker would not be linked to this recruiter.
    /// </summary>
    public void Init()
    {
        _pController = Object.GetComponentInParent<PController>();
        _player = Object.GetComponentInParent<PlayerHaslow>();
        Collider = Object.GetComponentInChildren<SphereCollider>();
    }

    /// <summary>
    /// Read when somebody joins, so a new look reaches those who come later; this call does not
    /// dress those already in the group.
    /// </summary>
    public void SetData(DataUnitHaslow? dataUnit) => _dataUnit = dataUnit;

    /// <summary>Takes somebody into the group, if that is possible, and gives the place that he has in it.</summary>
    public Transform? SetMine(ColliderInfoHaslow? other, bool attack)
    {
        if (_pController == null || _player is not { IsDead: false } || other?.PController is not { } unit || unit == _pController) return null;
        // The death of the player's own leader ends the match within this call.
        var isPlayed = IsMatchRunning;
        var bot = other.AI;
        // Read before TakeFromPlayer sets IsMine to false, or Sound could not tell that the player
        // has lost his own leader.
        var wasMine = unit.IsMine;
        // A bot whose Main is false is a follower and skips Kill; a leader, or a unit without AI,
        // must fall first. If Kill refuses, nothing has changed yet.
        if (attack && bot is not { Main: false } && !Kill(other)) return null;
        if (bot == null)
        {
            if (!attack) return null;
            bot = TakeFromPlayer(other, unit);
        }

        if (!attack && (bot.Main || bot.Owner != null)) return null;
        var isSteal = bot.Owner != null;
        if (isSteal && !Steal(bot, ref wasMine)) return null;
        if (IsMine && isPlayed) Manager!.Counters.Count(isSteal);
        if (isPlayed) Sound(isSteal, wasMine);
        // Reading NextPosition uses up a place, so it is read once and only after the last
        // refusal; an earlier read would leave a gap in the ring.
        var point = NextPosition;
        Join(other, unit, bot, point);
        _player.Add(bot, isSteal);
        if (isPlayed && other.Model?.GetComponent<StageBody>() is { IsSeen: true })
        {
            _effectSettings?.Play(EffectTarget.Hit, other.Transform.Position, Quaternion.Identity);
            if (isSteal && IsMine) Effects?.Play(Manager!.stealEffect, other.Transform.Position, Quaternion.Identity);
        }

        return point;
    }

    /// <summary>Somebody left; the next one gets his place.</summary>
    public void Remove(Transform? point) => _formation?.GiveBack(point);

    protected override void OnStart()
    {
        if (Leader?.Attacker is { } touch) touch.Recruiter = this;
        _effectSettings = Object.GetComponentInParent<EffectSettings>();
        _soundSettings = Sounds?.SceneObject.GetComponentInChildren<ISoundSettings>();
        var effects = GetDatas<DataEffectsHaslow>(ReferenceType.Effects);
        var kill = IsMine ? effects?.GetCurrent(ObjectGroup.Kill) : effects?.GetRandom(ObjectGroup.Kill);
        _effectSettings?.SetEffect(EffectTarget.Hit, Manager?.GetEffect(_pController?.Team ?? -1) ?? -1, []);
        _effectSettings?.SetEffect(EffectTarget.Kill, kill?.Reference?.EffectId ?? -1, []);
        if (IsMine) ExtensionsBase.Reaction(StaticType.UI, Message.Kills, _kills);
    }

    /// <summary>
    /// Runs at each physics step, but Trail stores a point only when it is at least 2 units from
    /// the last one, so a leader who stands still does not push out the older points.
    /// </summary>
    protected override void OnPhysics() => _trail.Add(Object.Parent!.Transform.Position);

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsMatchRunning) SetMine(ColliderInfoContainer?.GetInfo(other) as ColliderInfoHaslow, attack: false);
    }

    /// <summary>A rival leader is out of the match.</summary>
    private bool Kill(ColliderInfoHaslow other)
    {
        // A leader who is shielded, not yet inited or already dead cannot be killed; the attack
        // then ends with nobody taken.
        if (other.Player is not { Shield: false, Inited: true, IsDead: false } victim) return false;
        var wasMine = victim.IsMine;
        if (other.Model?.Transform is { } seen) _effectSettings?.Play(EffectTarget.Kill, seen.Position, seen.Rotation);
        _player!.SetStat("kills", ++_kills);
        victim.SetDead(_player);
        AIDispacther?.SpawnBots(other.Transform.Position, KillBonus);
        if (wasMine) Manager?.Vibrate(1000);
        else if (UI?.CurrentPage is Page.Battle or Page.BattleInfo or Page.Congratulation)
            Pages.Open(Page.BattleInfo, "label_you_killed".Translate(), victim, _player);
        if (!IsMine) return true;
        Log.Info($"Death:{other.Object.Name}; KILL: {_kills}", this);
        ExtensionsBase.Reaction(StaticType.UI, Message.Kills, _kills);
        _soundSettings?.Play(EffectTarget.Kill);
        Manager?.Counters.CountKill(_kills);
        Manager?.Vibrate(700);
        return true;
    }

    /// <summary>The player's own leader goes on by himself, behind who took him.</summary>
    private static AI TakeFromPlayer(ColliderInfoHaslow other, PController unit)
    {
        unit.SetControlled(false);
        unit.IsMine = false;
        var brain = new AIPlessik(other.Object) { Main = true, Enabled = false, AttackDistance = 3 };
        unit.AI = brain;
        other.AI = brain;
        return brain;
    }

    /// <summary>
    /// Compares the sizes of the two groups: 5 against an owner's 5 is refused, 6 against 5
    /// succeeds unless the owner is shielded. An owner without PlayerHaslow has no count to
    /// compare, so his bot is simply taken. wasMine turns true when the player's own group loses
    /// somebody, which Sound needs to know.
    /// </summary>
    private bool Steal(AI bot, ref bool wasMine)
    {
        if (bot.Owner!.GetComponent<PlayerHaslow>() is not { } owner) return true;
        if (owner.Count >= _player!.Count || owner.Shield) return false;
        owner.Remove(bot);
        if (!owner.IsMine) return true;
        wasMine = true;
        Manager?.TellThief(_player);
        return true;
    }

    /// <summary>The player hears who joins him, and whom he has stolen, and whom he has lost.</summary>
    private void Sound(bool isSteal, bool wasMine)
    {
        if (IsMine) _soundSettings?.Play(isSteal ? EffectTarget.Shot : EffectTarget.PickUp);
        else if (wasMine) _soundSettings?.Play(EffectTarget.Hit);
        if (IsMine) Manager?.Vibrate(45);
    }

    /// <summary>
    /// Setting Owner and clearing Main make him a follower, so the next attack on him goes to Steal
    /// instead of Kill. His old actions go before the follow action comes, so that none of them
    /// competes with it.
    /// </summary>
    private void Join(ColliderInfoHaslow other, PController unit, AI bot, Transform point)
    {
        bot.Owner = _pController;
        bot.Main = false;
        bot.ClearActions();
        bot.AddAction(AIStatus.Calmness, ActionsFactory.CreateFollow(point, bot, -1));
        bot.MainTarget = point;
        (bot as AIPlessik)?.Join(this);
        unit.Team = _pController!.Team;
        unit.Speed = _pController.Speed;
        other.Object.Layer = World.Layers.Index(IsMine ? "PlayerUnit" : "Unit");
        other.Customizer?.SetData(_dataUnit, Customizer?.Material);
        // Without an attacker he still follows, but there is no touch to hand over. With one, the
        // layer is named after the team: team 3 gives Player_3.
        if (other.Attacker is not { } touch) return;
        touch.Object.Layer = World.Layers.Index($"Player_{_pController.Team}");
        (touch.DelayTime, touch.Recruiter, touch.Owner) = (World.Time.Now, this, _pController);
    }
}
