using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Xml;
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
        ContentCheck.AddKeys("sound", static world => In(world, "Sounds", "sounds", "added"));
        ContentCheck.AddKeys("effect", static world => In(world, "Effects", "effects"));
    }

    private static Func<string, bool> In(World world, string service, params string[] tables)
    {
        // A game without the service plays none of them.
        var template = $"SystemInstantiator/{service}";
        if (Find(template) == null) return static _ => true;
        var ids = new HashSet<string>();
        var read = new HashSet<string>();
        try
        {
            while (read.Add(template) && Find(template) is { } file)
            {
                var xml = XDocument.Load(file).Root!;
                foreach (var item in tables.SelectMany(table => xml.Descendants(table)).Elements())
                    if (item.Attribute("id") is { } id) ids.Add(id.Value);
                template = xml.Attribute("template")?.Value ?? "";
            }
        }
        catch (XmlException)
        {
            // The check names the file when it comes to it.
            return static _ => true;
        }

        return ids.Contains;

        string? Find(string path) => world.Content.Find("templates", path, ".xml");
    }
}
