/*
 * Ties a folder of player's files to one run and one game: the lock comes first, then the game's
 * claim. The caller gets the lock and must dispose it.
 */
using Varnok.Engine;

namespace Varnok.App;

internal static class Folders
{
    /// <summary>Takes a folder for the player's files of this game and this run alone.</summary>
    public static DataLock Take(string folder, GameInfo game)
    {
        DataLock? taken = null;
        try
        {
            taken = DataLock.TryTake(folder) ?? throw new Fault($"The game is running already with the files in {folder}.");
            var owner = taken.Claim(game.Name);
            return owner == game.Name ? taken : throw new Fault($"The files in {folder} belong to the game '{owner}'. Please name another folder for '{game.Name}'.");
        }
        catch (Exception fault)
        {
            // When the claim fails, the lock is given back here, since the caller never receives
            // it.
            taken?.Dispose();
            if (fault is IOException or UnauthorizedAccessException) throw new Fault($"The player's files cannot be kept in {folder}. {fault.Message}");
            throw;
        }
    }
}
