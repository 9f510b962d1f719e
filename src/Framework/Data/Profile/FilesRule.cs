using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>For the content check: each collection of a profile has a file. Otherwise nothing of it is ever saved.</summary>
internal static class FilesRule
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => ContentCheck.AddRule(static component => component is ProfileBase profile ? Look(profile) : []);

    private static IEnumerable<string> Look(ProfileBase profile)
    {
        if (profile.World.Templates.Find("SystemInstantiator/Files")?.Make().GetComponent<Files>() is not { } files) return [];
        return profile.Collections.Select(static collection => collection.ReferenceType)
            .Where(type => !files.settings.Exists(entry => entry.referenceType == type))
            .Select(static type => $"{type} is never saved: SystemInstantiator/Files needs a line for it");
    }
}
