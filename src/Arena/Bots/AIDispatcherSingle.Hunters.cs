using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Nobody leads in peace: who is after the player, and where rivals begin on special days.</summary>
public partial class AIDispatcherSingle
{
    /// <summary>A giant is slow and sees badly: who looks out gets away.</summary>
    private const float GiantGait = 0.75f;
    private const float GiantScent = 42;

    /// <summary>So long he looks about before he comes for anybody.</summary>
    private const float GiantRest = 30;

    /// <summary>And so few people are not worth his way.</summary>
    private const int Crumbs = 20;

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

    /// <summary>Seconds in which a rival has to outgrow the player before he comes for him.</summary>
    private const int GrowTime = 26;

    /// <summary>He robs whom he has so near; where nobody is free, anybody.</summary>
    private const float Reach = 50;

    /// <summary>Friends run to him from so far.</summary>
    private const float FriendsWay = 15;
    private const int Ways = 8;

    /// <summary>How far people hear a rival from his first hunt on.</summary>
    private const float Hoarse = 0.6f;

    /// <summary>Pace and voice of who is ahead in a duel.</summary>
    private const float Weary = 0.88f;
    private const float LeastVoice = 0.4f;

    /// <summary>Who has so many times the player's people lets him gather in peace.</summary>
    private const float FarAhead = 1.5f;

    /// <summary>A rival comes for who leads with at least so many people.</summary>
    private const int WorthIt = 25;

    /// <summary>So many matches are played before anybody comes for the player because he leads.</summary>
    public int peacefulMatches = 2;

    /// <summary>How long a hunt lasts, and the rest after it.</summary>
    public int huntTime = 22;
    public int huntRest = 12;

    /// <summary>So many friends run to a rival who wants to outgrow the player, as a share of his people, and so many in a second.</summary>
    public float huntersFriends = 0.4f;
    public int friendsAtOnce = 2;

    /// <summary>Heard as a hunt begins, and with each step of a hunter who is near.</summary>
    [ContentKey("sound")]
    public int dangerSound = -1;

    [ContentKey("sound")]
    public int stompSound = -1;

    private double _nextStep;
    private PlayerHaslow? _hunter;
    private int _huntedFor;
    private int _friends;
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

        if (manager.Day is { isFair: true }) Balance(own);
        if (_hunter is { } hunter)
        {
            _huntedFor++;
            if (!hunter.IsHunter && !Outgrows(hunter, own)) return;
            var isBeaten = hunter.IsDead || hunter.Count < own.Count;
            if (!isBeaten && _huntedFor < huntTime) return;
            (_hunter, _restsFor) = (null, huntRest);
            if (isBeaten && !hunter.IsDead && hunter.IsHunter) Tell("hunt_turn", hunter);
            (hunter.IsHunter, hunter.IsGreedy) = (false, false);
            return;
        }

        if (--_restsFor > 0 || left < LastCall || manager.Day is { hunters: > 0 } || Long("longs.matches") < peacefulMatches) return;
        if (own.Count < WorthIt || own.Position != 1 || own.Shield) return;
        if (manager.GetPlayers().Find(static group => group is { IsMine: false, IsDead: false }) is not { Count: > 1, ColliderInfo.AI: AIPlessik hunting } rival) return;
        (_hunter, _huntedFor, _friends, rival.IsGreedy) = (rival, 0, Crowded ? (int)(rival.Count * huntersFriends) : 0, true);
        hunting.Prey = () => rival.IsHunter ? Quarry(rival, float.MaxValue) : rival.IsGreedy ? Weaker(rival) : null;
        if (rival.Count <= own.Count && rival.Count * 2 > own.Count) Tell("hunt_nears", rival);
    }

    /// <summary>Who is ahead of the player gets tired, and fewer people hear him: one can run away from him, and catch up.</summary>
    private static void Balance(PlayerHaslow own)
    {
        foreach (var group in Manager!.Groups)
            if (!group.IsMine) (group.Gait, group.Voice) = (group.Count > own.Count ? Weary : 1, Math.Clamp((float)own.Count / group.Count, LeastVoice, 1));
    }

    /// <summary>
    /// The strongest rival robs others, and friends run to him, a few at a time: the player can see it, and rob him meanwhile.
    /// Once he is the larger one he comes.
    /// </summary>
    private bool Outgrows(PlayerHaslow rival, PlayerHaslow own)
    {
        if (rival.IsDead || _huntedFor > GrowTime) return true;
        if (rival.Count <= own.Count)
        {
            for (var i = 0; i < friendsAtOnce && _friends > 0; i++) Befriend(rival);
            return false;
        }

        (_huntedFor, rival.IsHunter, rival.IsGreedy) = (0, true, false);
        // Who has so many gets no more by himself.
        rival.Voice *= Hoarse;
        Tell("hunt_begins", rival);
        Sounds?.Play(dangerSound);
        return true;
    }

    /// <summary>Somebody comes running to a rival from where the player doesn't see him appear.</summary>
    private void Befriend(PlayerHaslow rival)
    {
        var first = World.Random.Range(0, Ways);
        for (var i = 0; i < Ways; i++)
        {
            var angle = (first + i) * MathF.Tau / Ways;
            var wanted = rival.Transform.Position + (new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * FriendsWay);
            var place = Navigation?.GetPoint(wanted) ?? wanted;
            if (MeetingPlaces.IsSeen(place, 0) || DataUnits?.Neutral is not { } neutral) continue;
            _friends--;
            GetBotFromPool(neutral, (place, [rival.Transform]));
            return;
        }
    }

    /// <summary>The nearest crowd that is smaller than a rival's, but not the player's.</summary>
    private static PController? Weaker(PlayerHaslow rival)
    {
        var (nearest, least) = ((PlayerHaslow?)null, Crowded ? Reach : float.MaxValue);
        foreach (var group in Manager!.Groups)
        {
            if (group.IsMine || group.IsDead || group.Shield || group.Count >= rival.Count) continue;
            var distance = Vector3.Distance(group.Transform.Position, rival.Transform.Position);
            if (distance < least) (nearest, least) = (group, distance);
        }

        return nearest?.Controller as PController;
    }

    /// <summary>Whom a hunter is after: the player, while he is weaker or a giant, and near enough.</summary>
    private static PController? Quarry(PlayerHaslow hunter, float scent) =>
        hunter.IsHunter && Own is { IsDead: false, Shield: false } own && hunter.CanRob(own) && !Spares(hunter, own) && Vector3.Distance(own.Transform.Position, hunter.Transform.Position) < scent
            ? own.Controller as PController : null;

    /// <summary>A giant wants more than a few people, and who is far ahead in a duel leaves the other time.</summary>
    private static bool Spares(PlayerHaslow hunter, PlayerHaslow own) =>
        (hunter.IsGiant && own.Count < Crumbs) || (Manager?.Day is { isFair: true } && hunter.Count > own.Count * FarAhead);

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
        group.Gait = day.gait;
        if (day.giant == team) (group.Nick, group.Gait) = ("giant".Translate(), GiantGait);
        if (team > day.hunters) return;
        (group.IsHunter, brain.Haunt) = (true, null);
        var awake = World.Current.Time.Now + (day.giant == team ? GiantRest : 0);
        brain.Prey = () => World.Current.Time.Now < awake ? null : Quarry(group, group.IsGiant ? GiantScent : Scent);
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
