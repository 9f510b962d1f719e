/*
 * Collects a group's numbers by name in _stats and turns them into a reward, stored totals and an
 * analytics report. SetPosition has to come before Final, as in GetPlayers, because the wins and
 * the reported place read the fixed place, and the reward keeps the place it saw when it was first
 * built.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>What a group has reached, and what its player gets for it.</summary>
public partial class PlayerHaslow
{
    private static readonly string[] Wins = ["longs.wins", "longs.wins.daily", "longs.wins.tournament"];

    private ReferenceRewardStats? _reward;

    /// <summary>The reward of the place; who was taken has place -1.</summary>
    public ReferenceRewardPlace? RewardPlace =>
        GetRef<ReferenceRewardPlaceContainer>(ReferenceType.RewardsPlace, "rewards.place.session")?.rewards.GetByPlace(IsDead ? -1 : Position);

    /// <summary>The reward for everything that the group did.</summary>
    public ReferenceRewardStats? Reward
    {
        get
        {
            if (_reward != null) return _reward;
            _reward = GetRef<ReferenceRewardStats>(ReferenceType.Rewards, "rewards.result")?.Clone();
            // First place gives 9, third 7, and from the eleventh on it is negative. Later reads
            // return the kept reward, so a place that changes afterwards no longer counts.
            SetStat("place", 10 - Position);
            _reward?.SetDictionary(_stats);
            return _reward;
        }
    }

    /// <summary>Gold from purses. It is the player's already, and no part of the reward.</summary>
    public double PickedUp { get; set; }

    public void SetStat(string key, double value) => _stats[key] = value;

    public void IncrementStat(string key, double delta) => _stats[key] = _stats.GetValueOrDefault(key) + delta;

    /// <summary>
    /// From 1 on this fixes Position, which otherwise follows the live rank.
    /// </summary>
    public void SetPosition(int value) => _position = value;

    /// <summary>Adds the match to the player's numbers.</summary>
    public void Final(bool timeout)
    {
        // Rivals' groups leave here, so only the player's own match is booked.
        if (!IsMine || Payer is not { } payer) return;
        if (Long("longs.peoples.max") is { } most && Largest > most.Value) most.Set(Largest);
        var kills = Manager?.Counters.Kills ?? 0;
        var report = new Dictionary<string, object>
        {
            ["finish_reason"] = timeout ? "timeout" : "death",
            ["player_result"] = Count,
            ["player_place"] = _position,
            ["kills"] = kills,
            ["big_start"] = BigStart,
            ["skin_name"] = GetDatas<DataUnitsHaslow>(ReferenceType.Units)?.Current?.ReferenceId ?? "",
            ["experience"] = RewardPlace?.GetAmount(payer) ?? 0,
            ["reward"] = Reward?.GetAmount(payer) ?? 0,
        };
        // Must follow the reading of Reward above, whose getter puts "place" into _stats;
        // otherwise stat_place could be missing from the report.
        foreach (var (key, value) in _stats) report["stat_" + key] = value;
        Long("longs.kills.tournament")?.Increment(kills);
        // Add sets this number to the group's size at each free joining, leader included: a first
        // follower gives 2.
        Book("recruit", "longs.recruits.tournament");
        if (_position == 1)
            foreach (var id in Wins) Long(id)?.Increment(1);
        Book("statuette", "longs.statuette.all");
        Book("bonus", "longs.bonuses.all");
        Book("car", "longs.crash.cars");
        Analytics?.SendEvent("player_run_finish", report);
    }

    private static DataLong? Long(string id) => GetData<DataLong>(ReferenceType.Longs, id);

    private void Book(string stat, string id)
    {
        // A number that was never noted books nothing, and the cast drops a fraction: 2.9 adds 2.
        if (_stats.TryGetValue(stat, out var value)) Long(id)?.Increment((long)value);
    }
}
