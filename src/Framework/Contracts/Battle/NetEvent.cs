namespace Varnok;

/// <summary>What happens in a match that is played by several devices.</summary>
public enum NetEvent : byte
{
    Damage = 2,
    GamePhase = 4,
    PlayerDead = 7,
    PlayerInstatiated = 9,
    StartBattle = 10,
    PrepareToStartBattle = 11,
    Respawn = 13,
    PlayerExit = 14,
    Timer = 15,
}
