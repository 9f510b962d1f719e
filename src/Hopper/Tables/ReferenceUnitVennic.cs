using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A skin of the hero.</summary>
public class ReferenceUnitVennic : Reference
{
    /// <summary>Rows that come from a map keep what only content can say: a quest, pictures, an offer.</summary>
    [NotSaved] public RequirementQuestComplete requirement = new();
    [NotSaved] public long galleryId;

    /// <summary>Owned and worn from the start.</summary>
    public bool isDefault;

    [NotSaved] public Sprite? unitSprite;

    /// <summary>Shown when he has been thrown off an island.</summary>
    [NotSaved] public Sprite? unitDeadSplashSprite;

    /// <summary>Shown while he falls into the sea.</summary>
    [NotSaved] public Sprite? unitDeadFlySprite;

    /// <summary>An offer that sells the skin, if one does.</summary>
    [NotSaved] public string purchaseId = "";

    [ContentKey("text")]
    [NotSaved] public string typeUnit = "";

    public Vector2 normalColliderSize;
    public Vector2 normalColliderOffset;

    // The same while he crouches for a hop.
    public Vector2 splashedColliderSize;
    public Vector2 splashedColliderOffset;

    public RequirementQuestComplete Requirement => requirement;

    public long GalleryId
    {
        get => galleryId;
        set => galleryId = value;
    }

    public bool IsDefault => isDefault;
    public Sprite? UnitSprite => unitSprite;
    public Sprite? UnitDeadSplashSprite => unitDeadSplashSprite;
    public Sprite? UnitDeadFlySprite => unitDeadFlySprite;
    public string PurchaseId => purchaseId;
    public string TypeUnit => typeUnit;
    public Vector2 NormalColliderSize => normalColliderSize;
    public Vector2 NormalColliderOffset => normalColliderOffset;
    public Vector2 SplashedColliderSize => splashedColliderSize;
    public Vector2 SplashedColliderOffset => splashedColliderOffset;

    /// <summary>One picture serves all sizes.</summary>
    public override string GetIcon(string type = "", string quality = "") => Icon;
}

public class ReferenceUnitsVennic() : ReferenceTable<ReferenceUnitVennic>(ReferenceType.Units);
