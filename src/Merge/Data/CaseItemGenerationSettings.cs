/*
 * One weighted entry of a box: ReferenceSettingsUnitLevel.Generate draws it with a chance of its
 * weight over the list's sum.
 */
using System.Globalization;

namespace Varnok;

/// <summary>A level that a box may hold, and how likely that is.</summary>
public class CaseItemGenerationSettings : Reference
{
    public long level = 1;
    public long weight = 1;

    public CaseItemGenerationSettings() { }

    public CaseItemGenerationSettings(JsonMap? dictionary) => Deserealize(dictionary);

    public long Level => level;
    public long Weight => weight;

    public override void Deserealize(JsonMap? dictionary)
    {
        if (dictionary == null) return;
        base.Deserealize(dictionary);
        // Built after the base has read the values: level 3, weight 20 gives "Unit 3 = 20".
        id = name = string.Create(CultureInfo.InvariantCulture, $"Unit {level} = {weight}");
    }
}
