using System.Reflection;

namespace Varnok;

/// <summary>What holds for all runs: one set of values, no rows.</summary>
public class ReferenceGameSettingsVennic : ReferenceCollection
{
    /// <summary>How long coins lie before they fly to the counter.</summary>
    public float timeBeforeCollectEffect;
    public float coinGravityScale;

    /// <summary>An island crumbles brick by brick: the first falls so long after the landing, the others after each other.</summary>
    public float firstBrickFallDelay;
    public float bricksFallDelay;
    public float bricksGravityScale;

    public float minDistBetweenIslands;
    public float maxDistBetweenIslands;
    public float minCoinsFromChest;
    public float maxCoinsFromChest;
    public float minCoinsFromEnemy;
    public float maxCoinsFromEnemy;
    public float cloudGenerationChance;
    public float patternGenerationChance;

    /// <summary>Points for a unit of the way.</summary>
    public float movementPointsRate;

    public Settings settings = new();

    private static readonly FieldInfo[] Numbers =
        [.. typeof(ReferenceGameSettingsVennic).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly).Where(static field => field.FieldType == typeof(float))];

    public ReferenceGameSettingsVennic() => type = ReferenceType.Settings;

    public override List<IReference> Items => [];

    public override IReference? CreateItem(JsonMap dictionary) => null;

    public override JsonMap Serialize()
    {
        var dictionary = base.Serialize();
        dictionary["settings"] = settings;
        foreach (var number in Numbers) dictionary[number.Name] = number.GetValue(this);
        return dictionary;
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        if (dictionary == null) return;
        if (dictionary.GetValueOrDefault("settings") is { } stored) settings = stored as Settings ?? new Settings(stored as JsonMap);
        foreach (var number in Numbers)
            if (dictionary.GetValueOrDefault(number.Name) is IConvertible value) number.SetValue(this, Convert.ToSingle(value, System.Globalization.CultureInfo.InvariantCulture));
    }
}
