using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>What the check of content says about the numbers of weapons.</summary>
internal static class WeaponRules
{
    /// <summary>They are drawn between their bounds: a plain number would mean anything from 0 up.</summary>
    private static readonly SettingName[] Drawn = [SettingName.Damage, SettingName.LifeTime];

    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddRule(static component => component is WeaponStorage ? Problems(component.World) : []);

    private static IEnumerable<string> Problems(World world)
    {
        foreach (var path in world.Content.List("tables", "weapons", ".json"))
        {
            if (world.Resources.Load<WeaponSettings>(path) is not { settings: { } settings }) yield return $"'{path}' has no settings";
            else
                foreach (var name in Drawn)
                    if (settings[name] is { min: <= 0, max: > 0 }) yield return $"'{path}': {name} may come out as 0; write [min, current, max]";
        }
    }
}
