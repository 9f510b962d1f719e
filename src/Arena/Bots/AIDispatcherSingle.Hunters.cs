using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Nobody leads in peace: who is after the player, and where rivals begin on special days.</summary>
public partial class AIDispatcherSingle
{
    /// <summary>A giant is slow and sees badly: who looks out gets away.</summary>
    private const float GiantGait = 0.75f;
    private const float GiantScent = 42;

    /// <summary>From so far a hunter comes for the player.</summary>
    private const float Scent = 75;

    /// <summary>From so far his steps are heard, and so many seconds lie between two of them.</summary>
    private const float Heard = 45;
    private const float QuickStep = 0.28f;
    private const float SlowStep = 0.4f;

    /// <summary>Nobody begins nearer to the player than this, a giant far away, and nobody so near to another rival.</summary>
    private const float Room = 30;
    private const float GiantRoom = 95;
    private const float Gap = 14;

    /// <summary>Seconds before the first hunt, and with so many left none begins.</summary>
    private const int FirstRest = 45;
    private const int LastCall = 36;

    private const int Muster = 3;

    /// <summary>How far people hear a rival from his first hunt on.</summary>
    private const float Hoarse = 0.6f;

    /// <summary>A rival comes for who leads with at least so many people.</summary>
    private const int WorthIt = 25;

    /// <summary>So many matches are played before anybody comes for the player because he leads.</summary>
    public int peacefulMatches = 2;

    /// <summary>How long a hunt lasts, and the rest after it.</summary>
    public int huntTime = 22;
    public int huntRest = 12;

    /// <summary>The hunter calls friends until he has so many times as many people as the player, but not more than so many.</summary>
    public float huntersShare = 1.05f;
    public int huntersFriends = 80;

    /// <summary>Heard as a hunt begins, and with each step of a hunter who is near.</summary>
    [ContentKey("sound")]
    public int dangerSound = -1;

    [ContentKey("sound")]
    public int stompSound = -1;

    private double _nextStep;
    private PlayerHaslow? _hunter;
    private int _huntedFor;
    private int _restsFor;

    /// <summary>There are free people in the town.</summary>
    private static bool Crowded => Manager?.Day is not { people: < 0.1f };

    /// <summary>Whoever is after the player is heard, the quicker the nearer he is.</summary>
    protected override void OnFrame()
    {
        if (!_started || World.Time.Now < _nextStep) return;
        var nearest = Heard;
        if (Own is { IsDead: false } own)
        {
            foreach (var group in Manager!.Groups)
                if (group is { IsHunter: true, IsDead: false } && group.Count > own.Count)
                    nearest = MathF.Min(nearest, Vector3.Distance(group.Transform.Position, own.Transform.Position));
        }

        _nextStep = World.Time.Now + QuickStep + (SlowStep * nearest / Heard);
        if (nearest < Heard) Sounds?.Play(stompSound);
    }

    /// <summary>Each second: all leaders look up, and whoever leads the match gets a rival after him.</summary>
    private void Hunt(int left)
    {
        foreach (var brain in _bots)
            if (brain is AIPlessik { Main: true } leader) leader.LookUp();
        if (Own is not { IsDead: false } own || Manager is not { } manager) return;
        if (own is { IsGiant: true, Position: > 1 })
        {
            // All were after him because he was the largest. From now on he gathers people like everybody.
            own.SetGiant(false);
            foreach (var group in manager.Groups) group.IsHunter = false;
            if (UI?.CurrentPage is Page.Battle or Page.BattleInfo) Pages.Open(Page.BattleInfo, "giant_no_more", "giant_gather", Festive);
        }

        if (_hunter is { } hunter)
        {
            // His friends need a moment to come.
            var isBeaten = hunter.IsDead || (++_huntedFor > Muster && hunter.Count < own.Count);
            if (!isBeaten && _huntedFor < huntTime) return;
            (_hunter, _restsFor, hunter.IsHunter) = (null, huntRest, false);
            if (isBeaten && !hunter.IsDead) Tell("hunt_turn", hunter);
            return;
        }

        if (--_restsFor > 0 || left < LastCall || manager.Day is { hunters: > 0 } || Long("longs.matches") < peacefulMatches) return;
        if (own.Count < WorthIt || own.Position != 1 || own.Shield) return;
        // His friends come to him where the player doesn't see them appear.
        var wanted = (int)(own.Count * huntersShare) + 1;
        var rival = manager.GetPlayers().FindAll(group => group is { IsMine: false, IsDead: false, Shield: false } && group.Count + huntersFriends >= wanted && !MeetingPlaces.IsSeen(group.Transform.Position))
            .MaxBy(group => group.Count - Vector3.Distance(group.Transform.Position, own.Transform.Position));
        if (rival?.ColliderInfo is not { AI: AIPlessik hunting } info || DataUnits?.Neutral is not { } neutral) return;
        StartRoutine(StartPeople(info, neutral, Math.Max(0, wanted - rival.Count)));
        (_hunter, _huntedFor, rival.IsHunter) = (rival, 0, true);
        // Who has called so many gets no more by himself.
        rival.Voice *= Hoarse;
        hunting.Prey = () => Quarry(rival, float.MaxValue);
        Tell("hunt_begins", rival);
        Sounds?.Play(dangerSound);
    }

    /// <summary>Whom a hunter is after: the player, while he is weaker, and near enough.</summary>
    private static PController? Quarry(PlayerHaslow hunter, float scent) =>
        hunter.IsHunter && Own is { IsDead: false, Shield: false } own && own.Count < hunter.Count && Vector3.Distance(own.Transform.Position, hunter.Transform.Position) < scent
            ? own.Controller as PController : null;

    private static void Tell(string key, PlayerHaslow rival)
    {
        if (UI?.CurrentPage is Page.Battle or Page.BattleInfo) Pages.Open(Page.BattleInfo, key, rival.Nick, rival.Color);
    }

    /// <summary>Gives a rival what he does on a special day.</summary>
    private static void Send(ColliderInfoHaslow unit, int team, MatchDay day)
    {
        if (unit is not { AI: AIPlessik brain, Player: { } group }) return;
        group.Voice *= day.voice;
        brain.IsShy = day.areShy;
        if (day.within > 0) brain.Home = () => Own is { } own ? (own.Transform.Position, day.within) : null;
        if (day.giant == team) (group.Nick, group.Gait) = ("giant".Translate(), GiantGait);
        if (team > day.hunters) return;
        (group.IsHunter, brain.Haunt) = (true, null);
        brain.Prey = () => Quarry(group, group.IsGiant ? GiantScent : Scent);
    }

    /// <summary>Somewhere near the player, yet apart from everybody.</summary>
    private static Vector3? Beside(float within, float room)
    {
        if (Own?.Transform.Position is not { } place || Manager is not { } manager) return null;
        return RespawnController?.GetNear(-1, place, within, int.MaxValue)?
            .FindAll(spot => Vector3.Distance(spot.Position, place) > room && !manager.Groups.Any(group => Vector3.Distance(group.Transform.Position, spot.Position) < Gap))
            .RandomElement()?.Position;
    }
}
