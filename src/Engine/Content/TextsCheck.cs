/*
 * Checks the game's text files once, in the constructor, and afterwards answers which keys exist.
 * The constructor parses the files first, since the languages to expect are the union over all of
 * them, then checks each key and gathers it in the key set, and last looks for keys lost in files
 * that another file hides. Faults go to the caller's error list; a file that cannot be parsed is
 * reported there and its keys are not checked.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Varnok.Engine;

/// <summary>
/// Checks the game's texts, {key: {language: text}}: each key has every language that the game has, and every translation
/// the same places for values. All games talk to the player in the same way. Also answers which keys exist.
/// </summary>
internal sealed partial class TextsCheck
{
    private const string Folder = "texts";

    private readonly HashSet<string> _keys = [];

    public TextsCheck(World world, List<ContentError> errors)
    {
        var files = new List<(string File, byte[] Utf8, JsonPart Whole)>();
        foreach (var path in world.Content.List(Folder, "", ".json"))
        {
            var file = world.Content.Find(Folder, path, ".json")!;
            try
            {
                var utf8 = File.ReadAllBytes(file);
                files.Add((world.Content.Shown(file), utf8, JsonPart.Parse(utf8, world.Content.Shown(file))));
            }
            catch (ContentException fault)
            {
                errors.AddRange(fault.Errors);
            }
        }

        // A language counts as soon as one key in one file has it: with 'a' in EN and FR and 'b'
        // in EN alone, 'b' lacks FR. So the files must be parsed before the first key is checked.
        var languages = files.SelectMany(static f => f.Whole.Fields).SelectMany(static key => key.Value.Fields).Select(static text => text.Key).Distinct().ToList();
        foreach (var (file, utf8, whole) in files)
        {
            if (whole.Fields.Count == 0) errors.Add(new ContentError(file, 1, "there are no texts in it"));
            foreach (var (key, texts) in whole.Fields)
            {
                if (!_keys.Add(key)) Report($"the text '{key}' stands in two files");
                var missing = languages.Where(language => !texts.Fields.Exists(t => t.Key == language)).ToList();
                if (missing.Count > 0) Report($"'{key}' lacks {string.Join(", ", missing)}");
                // Each translation becomes one string of its sorted, distinct places, so order and
                // repeats do not matter: "{1} of {0}" and "{0}: {1}, {0}" both give "{0{1".
                var places = texts.Fields.Select(static t => string.Concat(Place().Matches(t.Value.Text).Select(static m => m.Value).Distinct().Order())).Distinct();
                if (places.Count() > 1) Report($"the translations of '{key}' have different places for values");
                foreach (var (language, text) in texts.Fields)
                {
                    if (text.Type != JsonTokenType.String || string.IsNullOrWhiteSpace(text.Text)) Report($"'{key}' has no text in {language}");
                    else if (Formal(language, text.Text) is { Success: true } word) Report($"'{key}' says '{word}' in {language}: the player is a friend");
                }

                void Report(string text) => errors.Add(new ContentError(file, JsonPart.LineOf(utf8, texts.Offset), text));
            }
        }

        // Runs after the loop because the key set must be complete: a key of a hidden file that
        // stands in some other file is not lost.
        foreach (var path in world.Content.List(Folder, "", ".json")) FindHidden(world, path, errors);
    }

    /// <summary>A game's file takes the place of one with the same path below it, whole: what only that one has is gone.</summary>
    private void FindHidden(World world, string path, List<ContentError> errors)
    {
        var file = world.Content.Find(Folder, path, ".json")!;
        foreach (var folder in world.Content.Folders)
        {
            var hidden = Path.Combine(folder, Folder, path + ".json");
            if (hidden == file || !File.Exists(hidden)) continue;
            foreach (var (key, _) in JsonPart.Parse(File.ReadAllBytes(hidden), world.Content.Shown(hidden)).Fields)
                if (!_keys.Contains(key)) errors.Add(new ContentError(world.Content.Shown(file), 1, $"hides the text '{key}' of {world.Content.Shown(hidden)}"));
        }
    }

    public bool Has(string key) => _keys.Contains(key);

    private static Match? Formal(string language, string text) => language switch
    {
        "FR" => FormalFrench().Match(text),
        "RU" => FormalRussian().Match(text),
        _ => null,
    };

    /// <summary>
    /// Leaves out what follows the number, so "{0}" and "{0:N2}" count as the same place.
    /// </summary>
    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Place();

    /// <summary>
    /// The lookbehind spares "rendez-vous", where the hyphen would otherwise let "vous" match as a
    /// word of its own.
    /// </summary>
    [GeneratedRegex(@"(?<!rendez-)\b(vous|votre|vos)\b", RegexOptions.IgnoreCase)]
    private static partial Regex FormalFrench();

    [GeneratedRegex(@"\b(вы|вас|вам|вами|ваш\w*)\b", RegexOptions.IgnoreCase)]
    private static partial Regex FormalRussian();
}
