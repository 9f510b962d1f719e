namespace Varnok;

/// <summary>
/// Another name for a member in maps and files, and the one that older files may have for it. Private fields, and all that
/// a collection keeps beside its records, are saved only with this.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAttribute(string? name = null, string? before = null) : Attribute
{
    public string? Name => name;
    public string? Before => before;
}

/// <summary>A member that is worked out anew or lasts for one run of the game only.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotSavedAttribute : Attribute;
