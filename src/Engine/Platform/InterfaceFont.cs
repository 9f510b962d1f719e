/*
 * Takes one font file out of a .NET library by reading it as plain data, without loading it as an
 * assembly. ResourceOf finds the resource and leaves a reader at its start; Read then walks the
 * index and copies out the first file that fits the weight. A missing weight, an unreadable file
 * and a broken format are logged and end in null.
 */
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Varnok.Engine;

/// <summary>
/// The interface font's files. They ship inside a library that is used for nothing else: its resource starts with an
/// index (name, place, length), and plain font files follow.
/// </summary>
internal static class InterfaceFont
{
    private const string Library = "Avalonia.Fonts.Inter.dll";
    private const string Resource = "!AvaloniaResources";

    /// <summary>The font file of a weight, or null if there is none, which is logged.</summary>
    public static SKData? Read(string weight)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", Library);
        try
        {
            using var library = new PEReader(File.OpenRead(path));
            var reader = ResourceOf(library);
            // A manifest resource begins with its own length in four bytes. Positions below count
            // from behind it, so start is taken after this read.
            var resourceLength = reader.ReadInt32();
            var start = reader.Offset;
            var indexLength = reader.ReadInt32();
            // Read just to step over it; the count comes next.
            reader.ReadInt32();
            var count = reader.ReadInt32();
            for (var i = 0; i < count; i++)
            {
                var name = reader.ReadSerializedString();
                var place = reader.ReadInt32();
                var length = reader.ReadInt32();
                // The hyphen matters: "Bold" fits "-Bold.ttf" but not "-SemiBold.ttf". Place and
                // length are read before this test, so that the reader already stands at the next
                // entry.
                if (name == null || !name.EndsWith($"-{weight}.ttf", StringComparison.Ordinal)) continue;
                // Places count from the end of the index, which follows its own four-byte length:
                // an index of 100 bytes and a place of 20 lead to start + 124.
                var from = start + sizeof(int) + indexLength + place;
                if (from + length > start + resourceLength) throw new BadImageFormatException("its index leads outside");
                reader.Offset = from;
                // The copy belongs to the caller and outlives the library, which is closed on
                // return.
                return SKData.CreateCopy(reader.ReadBytes(length));
            }

            Log.Error($"the interface font has no weight '{weight}'");
        }
        catch (Exception fault) when (fault is IOException or BadImageFormatException)
        {
            Log.Error($"the interface font {path} cannot be read: {fault.Message}");
        }

        return null;
    }

    /// <summary>
    /// The reader looks into memory that the PEReader holds, so it must be used before that is
    /// disposed.
    /// </summary>
    private static BlobReader ResourceOf(PEReader library)
    {
        var metadata = library.GetMetadataReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (!metadata.StringComparer.Equals(resource.Name, Resource)) continue;
            var directory = library.PEHeaders.CorHeader!.ResourcesDirectory;
            var reader = library.GetSectionData(directory.RelativeVirtualAddress).GetReader();
            reader.Offset = (int)resource.Offset;
            return reader;
        }

        throw new BadImageFormatException($"it has no resource {Resource}");
    }
}
