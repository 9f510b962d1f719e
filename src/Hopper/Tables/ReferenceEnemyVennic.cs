/*
 * Describes enemies and bosses, and finds their rows by kind or by id. Two values live in the
 * settings but also travel as flat entries of the map: Serialize copies them out, and Deserealize
 * takes them back through Read once the base has done its part. The table keeps one lookup for
 * each key, and both search the same items.
 */
namespace Varnok;

/// <summary>Somebody who does not want the hero on his island.</summary>
public class ReferenceEnemyVennic : Reference
{
    public enum EnemyEmotionTypeVennic
    {
        PlayerDeath = 0,
        EnemyDeath = 1,
        NearDeath = 2,
        PlayerApproaching = 3,
        BigPunched = 4,
    }

    public bool isBoss;
    public ReferenceEnemiesVennic.EnemyTypeVennic enemyType;

    /// <summary>How often it shows what it thinks of the hero.</summary>
    public float emotionShowPosibility;

    public Settings settings = new();

    public bool IsBoss => isBoss;

    public virtual ReferenceEnemiesVennic.EnemyTypeVennic EnemyType
    {
        get => enemyType;
        set => enemyType = value;
    }

    public float EmotionShowPosibility => emotionShowPosibility;

    public Settings Settings => settings;

    /// <summary>Two of the settings also stand beside them, by names of their own.</summary>
    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        // The key must stay the one that Deserealize reads. Only the current value goes into this
        // entry.
        dictionary["hp"] = settings[SettingName.HP].current;
        dictionary["movementDecreaser"] = settings[SettingName.MovementDecreaser].current;
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        // Must follow the base call, so that a flat entry has the last word over the settings:
        // with hp = 30 in the map, the current HP ends as 30.
        Read(dictionary, "hp", SettingName.HP);
        Read(dictionary, "movementDecreaser", SettingName.MovementDecreaser);
    }

    private void Read(JsonMap? dictionary, string key, SettingName name)
    {
        // A null map, a missing entry or a value that is not convertible leaves the setting as it
        // was.
        if (dictionary?.GetValueOrDefault(key) is not IConvertible stored) return;
        // The invariant culture takes the point as the decimal sign, so the text "2.5" reads as
        // 2.5 whatever the language of the device.
        var value = Convert.ToSingle(stored, System.Globalization.CultureInfo.InvariantCulture);
        // A setting that exists only has its current value replaced; one that is absent is created
        // from the value.
        if (settings.Contains(name)) settings[name].current = value;
        else settings.Set(name, new Clamper(value));
    }
}

public class ReferenceEnemiesVennic() : ReferenceTable<ReferenceEnemyVennic>(ReferenceType.Enemies)
{
    public enum EnemyTypeVennic
    {
        None = 0,
        Bomber = 1,
        Big = 2,
        Shielder = 3,
        Simple = 4,
        Sword = 5,
        Axe = 6,
        Boss1 = 7,
        Boss2 = 8,
        Boss3 = 9,
        Boss4 = 10,
        Boss5 = 11,
        Bomb = 12,
        Helmet = 13,
        BigJaw = 14,
        Zinger = 15,
        KinHelmet = 16,
        Spear = 17,
        Kamikaze = 18,
        Mace = 19,
    }

    private readonly RowLookup<EnemyTypeVennic, ReferenceEnemyVennic> _enemies = new(static row => row.EnemyType);
    private readonly RowLookup<string, ReferenceEnemyVennic> _enemiesId = new(static row => row.Id);

    public ReferenceEnemyVennic? GetEnemy(string? enemyId) => string.IsNullOrEmpty(enemyId) ? null : _enemiesId.Find(items, enemyId);

    public ReferenceEnemyVennic? GetEnemy(EnemyTypeVennic enemyType) => _enemies.Find(items, enemyType);

    /// <summary>An import changes known rows and brings no new ones.</summary>
    public override void Save(List<IReference> list) { }
}
