namespace Varnok;

/// <summary>With how many one plays.</summary>
public enum GameMode
{
    Solo = 0,
    Duet = 1,
    Squad = 2,
}

/// <summary>What a mode is like: a file in "Entities/Modes".</summary>
public class GameModeParameters
{
    public GameMode mode;
    public int players;
    public int respawns;

    public GameMode Mode => mode;
    public int Players => players;
    public int Respawns => respawns;
}
