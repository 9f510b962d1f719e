namespace Varnok.Engine;

/// <summary>Finds what ships with the game: beside the program, or above it in a source tree.</summary>
public static class ContentFolder
{
    public static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            var content = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "common"))) return content;
        }

        throw new DirectoryNotFoundException("The folder 'content' with the game's scenes, texts and pictures is missing beside the program.");
    }
}
