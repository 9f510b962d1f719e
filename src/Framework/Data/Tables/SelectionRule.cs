using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// For the content check: of things that a player chooses between, one is chosen from the start. Otherwise a new player
/// has no skin, car or stage.
/// </summary>
internal static class SelectionRule
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddRule(static component => component is ReferencesContainerBase tables ? Look(tables) : []);

    private static IEnumerable<string> Look(ReferencesContainerBase tables)
    {
        foreach (var field in tables.GetType().GetFields())
        {
            if (field.GetValue(tables) is not ReferenceCollection { Items: { Count: > 0 } rows }) continue;
            var chosen = rows.ConvertAll(static row => row.GetType().GetField(nameof(ReferenceSelectableObject.isDefault))?.GetValue(row));
            if (chosen.Contains(false) && !chosen.Contains(true)) yield return $"{field.Name}: no row has isDefault, so nothing is chosen at the start";
        }
    }
}
