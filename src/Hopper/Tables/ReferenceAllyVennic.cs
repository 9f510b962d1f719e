/*
 * Describes the allies that bosses keep: a row holds the kind, the settings and the content keys
 * of two things to say, and the table finds a row by its kind. A caller gets a row from GetAlly
 * and asks its TextOf for the key that fits the moment; None gives an empty key.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Somebody whom a boss keeps on its island.</summary>
public class ReferenceAllyVennic : Reference
{
    public enum AllyEmotionTypeVennic
    {
        PlayerDeath = 0,
        EnemyDeath = 1,
        NearDeath = 2,
        PlayerApproaching = 3,
        BigPunched = 4,
    }

    public enum SayTextTypeVennic
    {
        None = 0,
        SaveMe = 1,
        Thanks = 2,
    }

    public ReferenceAlliesVennic.AllyTypeVennic allyType;
    public float emotionShowPosibility;

    [ContentKey("text")]
    public string saveTextKey = "";

    [ContentKey("text")]
    public string thanksTextKey = "";

    public Settings settings = new();

    public virtual ReferenceAlliesVennic.AllyTypeVennic AllyType => allyType;

    public float EmotionShowPosibility => emotionShowPosibility;
    public string SaveTextKey => saveTextKey;
    public string ThanksTextKey => thanksTextKey;

    /// <summary>The key of what the ally says.</summary>
    public string TextOf(SayTextTypeVennic what) => what switch
    {
        SayTextTypeVennic.SaveMe => SaveTextKey,
        SayTextTypeVennic.Thanks => ThanksTextKey,
        _ => "",
    };
}

public class ReferenceAlliesVennic() : ReferenceTable<ReferenceAllyVennic>(ReferenceType.Allies)
{
    public enum AllyTypeVennic
    {
        None = 0,
        Princess = 1,
        Falcon = 2,
        Archer = 3,
        Fairy = 4,
        Wizard = 5,
    }

    /// <summary>
    /// Keyed by the AllyType property and not by the field, so a subclass that overrides the
    /// property also decides under which kind its row is found.
    /// </summary>
    private readonly RowLookup<AllyTypeVennic, ReferenceAllyVennic> _allies = new(static row => row.AllyType);

    public ReferenceAllyVennic? GetAlly(AllyTypeVennic allyType) => _allies.Find(items, allyType);

    /// <summary>An import changes known rows and brings no new ones.</summary>
    public override void Save(List<IReference> list) { }
}
