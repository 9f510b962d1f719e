namespace Varnok;

/// <summary>Each kill scores for the killer's team. Who puts himself out gives nobody a point.</summary>
public class TeamDeathmatchProcessor : GameRulesBase
{
    public override void OnPlayerLoaded(INetPlayer? player)
    {
        // First the team: the base may start the match.
        if (player != null && GetTeam(player.TeamID).Players is var players && !players.Contains(player)) players.Add(player);
        base.OnPlayerLoaded(player);
    }

    public override void OnPlayerDeath(INetPlayer? player, INetPlayer? performer)
    {
        base.OnPlayerDeath(player, performer);
        if (player == null || performer == null || player == performer) return;
        Show(Message.SetTeamScore, performer.TeamID, ++GetTeam(performer.TeamID).Score);
    }
}
