using Varnok.Engine;

namespace Varnok.App;

internal static class Folders
{
    /// <summary>Takes a folder for the player's files of this run alone.</summary>
    public static DataLock Take(string folder)
    {
        try
        {
            return DataLock.TryTake(folder) ?? throw new Fault($"The game is running already with the files in {folder}.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new Fault($"The player's files cannot be kept in {folder}. {fault.Message}");
        }
    }
}
