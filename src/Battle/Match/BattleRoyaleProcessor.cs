/*
 * Takes a dead player out of ActivePlayers before the shared rules report the death, and empties
 * that list at every reset.
 */
namespace Varnok;

/// <summary>Whoever dies is out.</summary>
public class BattleRoyaleProcessor : GameRulesBase
{
    public List<INetPlayer> ActivePlayers { get; } = [];

    public override void OnPlayerDeath(INetPlayer? player, INetPlayer? performer)
    {
        if (player != null) ActivePlayers.Remove(player);
        base.OnPlayerDeath(player, performer);
    }

    public override void Reset()
    {
        base.Reset();
        ActivePlayers.Clear();
    }
}
