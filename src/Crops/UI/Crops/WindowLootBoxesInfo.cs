/*
 * Writes the rarities of both boxes with their weights when the window is shown; one index ties
 * together the text row, the PlantRarity value, the reward entry and the colour.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>What the boxes hold, in percent.</summary>
public class WindowLootBoxesInfo : WindowLorrish
{
    public List<Text> commonTexts = [];
    public List<Text> goldenTexts = [];
    public List<Text> commonValues = [];
    public List<Text> goldenValues = [];
    public ReferenceGetter lootBoxCommon = new(ReferenceType.LootBox, "");
    public ReferenceGetter lootBoxGolden = new(ReferenceType.LootBox, "");

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Show(commonTexts, commonValues, lootBoxCommon);
        Show(goldenTexts, goldenValues, lootBoxGolden);
    }

    private static void Show(List<Text> names, List<Text> values, ReferenceGetter box)
    {
        for (var i = 0; i < names.Count; i++)
        {
            names[i].Value = $"plantRarity_{(PlantRarity)i}".Translate();
            // The weight is printed as it stands, not divided by the sum, so a box's weights must
            // add up to 100.
            values[i].Value = string.Create(DeviceText.Culture, $"{box.GetRef<ReferenceLootBox>()!.rewards.items[i].weight}%");
            names[i].Color = values[i].Color = DataSlotLorrish.RefPlants.plantRaritiesColors[i];
        }
    }
}
