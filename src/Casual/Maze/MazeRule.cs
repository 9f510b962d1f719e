/*
 * Adds one rule to the content check that reports a field's maze fault, or the levels whose prefab
 * has no template.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>For the content check: every maze can be finished, and every level has its maze.</summary>
internal static class MazeRule
{
    /// <summary>
    /// Runs when the module is initialised, without a caller here. A field with no rows, or one
    /// without a fault, falls through to the empty list.
    /// </summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddRule(static component => component switch
    {
        FieldDirkon { rows.Count: > 0 } field when new MazePlan(field.rows).FindFault() is { } fault => [fault],
        ReferencesContainerDirkon { levels: { } levels } => levels.items.Where(level => component.World.Templates.Find(level.prefab) == null).Select(static level => $"{level.id}: there is no template '{level.prefab}'"),
        _ => [],
    });
}
