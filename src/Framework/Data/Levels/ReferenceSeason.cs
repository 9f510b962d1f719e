namespace Varnok;

/// <summary>A season with its gallery: free from the start, unlocked by a quest, or part of an offer.</summary>
public class ReferenceSeason : Reference
{
    public RequirementQuestComplete requirement = new();
    public long galleryId;

    /// <summary>Owned and current from the start.</summary>
    public bool isDefault;

    /// <summary>The offer that sells it.</summary>
    public string purchaseId = "";

    public long GalleryId
    {
        get => galleryId;
        set => galleryId = value;
    }

    public bool IsDefault => isDefault;
    public string PurchaseId => purchaseId;
    public IRequirement Requirement => requirement;
}

/// <summary>The seasons. No game uses it.</summary>
public class ReferenceSeasons() : ReferenceTable<ReferenceSeason>(ReferenceType.Seasons);
