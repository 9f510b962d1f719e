using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// The ids of all design rows of a game, for the content check: a field marked as <c>[ContentKey("row")]</c> must name one
/// of them.
/// </summary>
internal static class RowIds
{
    /// <summary>Ends ids that stand for no row.</summary>
    private const string Placeholder = ".empty";

    private static readonly JsonDocumentOptions AsContent = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddKeys("row", In);

    internal static Func<string, bool> In(World world)
    {
        var ids = new HashSet<string>();
        foreach (var path in world.Content.List("tables", "", ".json"))
        {
            try
            {
                using var table = JsonDocument.Parse(File.ReadAllText(world.Content.Find("tables", path, ".json")!), AsContent);
                Collect(table.RootElement, ids);
            }
            catch (JsonException)
            {
                // The check reports a broken file itself.
            }
        }

        return id => ids.Contains(id) || id.EndsWith(Placeholder, StringComparison.Ordinal);
    }

    private static void Collect(JsonElement part, HashSet<string> ids)
    {
        if (part.ValueKind == JsonValueKind.Array)
        {
            foreach (var item in part.EnumerateArray()) Collect(item, ids);
        }
        else if (part.ValueKind == JsonValueKind.Object)
        {
            foreach (var field in part.EnumerateObject())
            {
                if (field.Name == "id" && field.Value.ValueKind == JsonValueKind.String) ids.Add(field.Value.GetString()!);
                else Collect(field.Value, ids);
            }
        }
    }
}
