/*
 * Looks for a typeface that has a given letter, first through Skia's font manager and then by
 * opening font files from the usual Linux folders one after another. The list of files is made at
 * the first need, sorted so that the best match for the interface comes early, and kept until the
 * program ends.
 */
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>Finds one of the system's fonts for a letter that the interface font lacks.</summary>
internal static class SystemFonts
{
    private static List<string>? _files;

    /// <summary>
    /// Returns null if no font has the letter. `bold` steers only the first lookup; among files the
    /// order alone decides.
    /// </summary>
    public static SKTypeface? Find(int code, bool bold)
    {
        if (SKFontManager.Default.MatchCharacter(null, bold ? SKFontStyle.Bold : SKFontStyle.Normal, null, code) is { } matched) return matched;
        // Where the graphics library knows no system fonts (Linux), their files are looked through.
        foreach (var file in _files ??= ListFiles())
        {
            SKTypeface? typeface;
            try
            {
                typeface = SKTypeface.FromFile(file);
            }
            catch (IOException)
            {
                // A listed file may be gone or unreadable by now; the next one is tried.
                continue;
            }

            if (typeface == null) continue;
            using var font = new SKFont(typeface);
            if (font.ContainsGlyph(code)) return typeface;
            // Only the typeface that is returned stays open.
            typeface.Dispose();
        }

        return null;
    }

    private static List<string> ListFiles()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders = ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        var files = new List<string>();
        foreach (var folder in folders)
        {
            if (!Directory.Exists(folder)) continue;
            // The pattern is coarse and lets ".ttx" through as well, so the extension is checked
            // again.
            foreach (var file in Directory.EnumerateFiles(folder, "*.?t?", options))
                if (Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc") files.Add(file);
        }

        // Equal ranks are ordered by path.
        files.Sort((a, b) => (Rank(a), a).CompareTo((Rank(b), b)));
        return files;
    }

    /// <summary>Plain upright fonts without serifs first: they go best with the interface font.</summary>
    private static int Rank(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        // An unwanted word costs 3, more than the widest gap here, so a font with none of them
        // comes before any that has one. "NotoSans-Regular" gets 0, "DejaVuSans" 1,
        // "NotoSans-Bold" 3 and "DejaVuSansMono-Bold" 7.
        var rank = name.StartsWith("NotoSans", StringComparison.Ordinal) ? 0 : name.Contains("Sans") ? 1 : 2;
        string[] unlike = ["Bold", "Italic", "Oblique", "Mono", "Serif", "Condensed", "Thin", "Light", "Black"];
        foreach (var word in unlike)
            if (name.Contains(word, StringComparison.OrdinalIgnoreCase)) rank += 3;
        return rank;
    }
}
