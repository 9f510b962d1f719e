namespace Varnok;

/// <summary>The player's save files, addressed by what they hold. Nobody else sees a path.</summary>
public interface IFiles : IStatic, ISender, ISubscriber
{
    /// <summary>Writes a collection's document. False, with an error line, when no file is configured for it.</summary>
    bool PutIntoFile(ReferenceType referenceType, JsonMap data);

    /// <summary>Writes a fixed document. False, with an error line, when no file is configured for it.</summary>
    bool PutIntoFile(FileType file, JsonMap data);

    /// <summary>
    /// Writes several collections all or none: what was spent in one and bought in another is never seen apart.
    /// The game doesn't wait for the disk, and what could not be written is tried again.
    /// </summary>
    bool PutIntoFiles(IReadOnlyDictionary<ReferenceType, JsonMap> documents);

    /// <summary>Whether this collection was ever saved; a file that was set aside counts.</summary>
    bool Exists(ReferenceType referenceType);

    bool Exists(FileType file);

    /// <summary>The stored document, or null where there is none.</summary>
    JsonMap? GetFromFile(ReferenceType file);

    JsonMap? GetFromFile(FileType file);

    /// <summary>Keeps a copy of a collection's file as it was read, before a save drops what this version doesn't know.</summary>
    void KeepCopy(ReferenceType file);

    JsonMap? FromJSON(string json);

    string ToJSON(JsonMap dictionary);
}
