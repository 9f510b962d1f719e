/*
 * Lists what can be recorded, each entry joining a game and a name to the function that makes its
 * take. Listing renders nothing: the sound is computed when Make is called. Game and name together
 * become the path of the file, so a pair must be unique or the later entry overwrites the earlier.
 * Some effects are lent to a second game, so a bare name can pick several entries: "click" answers
 * for merge and battle, "engine" for range and driving.
 */
namespace Varnok.Sounds;

/// <summary>A file of a game and how it is made.</summary>
internal sealed record Recording(string Game, string Name, Func<Take> Make)
{
    /// <summary>All that the games play.</summary>
    public static readonly Recording[] All =
    [
        .. Effects("merge", [.. BoardSounds.All, .. TrackSounds.All, .. MoneySounds.All, .. InterfaceSounds.All]),
        .. Effects("brain", PageSounds.All),
        .. Effects("maze", MazeSounds.All),
        .. Effects("crossing", CrossingSounds.All),
        .. Effects("blocks", BlockSounds.All),
        .. Effects("battle", [.. WeaponSounds.All, .. InterfaceSounds.All.Where(static effect => effect.Name == "click")]),
        .. Effects("range", [.. FieldSounds.All, .. TaxiSounds.All.Where(static effect => effect.Name == "engine"), .. PaintSounds.All.Where(static effect => effect.Name is "second" or "go")]),
        .. Effects("epoch", CreatureSounds.All),
        .. Effects("hopper", HopperSounds.All),
        .. Effects("arena", ArenaSounds.All),
        .. Effects("shooter", PaintSounds.All),
        .. Effects("crops", GardenSounds.All),
        .. Effects("aim", SnowSounds.All),
        .. Effects("driving", TaxiSounds.All),
        new("merge", "music_slow", SlowPiece.Record),
        new("merge", "music_fast", FastPiece.Record),
        new("epoch", "music_warm", DriftPieces.Warm),
        new("epoch", "music_clear", DriftPieces.Clear),
        new("crops", "music", GardenPiece.Record),
        new("hopper", "music", HopperPiece.Record),
        new("driving", "music", PlayPieces.Taxi),
        new("maze", "music", PlayPieces.Maze),
        new("crossing", "music", PlayPieces.Ducklings),
        new("blocks", "music", PlayPieces.Blocks),
        new("shooter", "music_battle", PaintPieces.Battle),
        new("shooter", "music_evening", PaintPieces.Evening),
        new("range", "music", FieldPiece.Record),
        new("arena", "music_run", CrowdPieces.Run),
        new("arena", "music_stroll", CrowdPieces.Stroll),
        new("aim", "music", SnowPiece.Record),
    ];

    /// <summary>The ships' sounds are stereo, those of the small games have one channel at half the rate.</summary>
    public bool IsSmall => Game != "merge";

    /// <summary>"hurt", "shooter" and "shooter/hurt" all mean this one.</summary>
    public bool Answers(string word) => word == Name || word == Game || word == $"{Game}/{Name}";

    /// <summary>
    /// Passes each effect's Make on uncalled, so a lent effect is made afresh for each game:
    /// merge/click and battle/click share one function but are two entries, and IsSmall differs
    /// between them.
    /// </summary>
    private static IEnumerable<Recording> Effects(string game, Effect[] effects) =>
        effects.Select(effect => new Recording(game, effect.Name, effect.Make));
}
