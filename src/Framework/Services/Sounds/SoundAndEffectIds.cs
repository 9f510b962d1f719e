using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Xml.Linq;
using Varnok.Engine;

namespace Varnok;

/// <summary>The numbers of a game's sounds and effects, for the content check.</summary>
internal static class SoundAndEffectIds
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register()
    {
        ContentCheck.AddKeys("sound", static world => In(world, "Sounds", "sounds"));
        ContentCheck.AddKeys("effect", static world => In(world, "Effects", "effects"));
    }

    private static Func<string, bool> In(World world, string service, string table)
    {
        // A game without the service plays none of them.
        if (world.Content.Find("templates", $"SystemInstantiator/{service}", ".xml") is not { } file) return static _ => true;
        var ids = XDocument.Load(file).Descendants(table).Elements().Select(static item => item.Attribute("id")?.Value).ToHashSet();
        return ids.Contains;
    }
}
