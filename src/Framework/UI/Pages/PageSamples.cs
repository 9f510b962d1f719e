namespace Varnok;

/// <summary>
/// One thing of each kind that windows are opened with, taken from what the player has. A page that a script opens gets
/// them all, and its window picks what it shows.
/// </summary>
internal static class PageSamples
{
    private const long PlacesClimbed = 12;

    public static object?[] Take()
    {
        var unit = ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units)?.CurrentUnit;
        var slot = ExtensionsBase.GetDatas<DataSlots>(ReferenceType.Slots)?.Units.FirstOrDefault();
        var bonus = ExtensionsBase.GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses)?.Items.FirstOrDefault();
        var quest = ExtensionsBase.GetDatas<DataQuests>(ReferenceType.Quests)?.All.FirstOrDefault();
        var top = ExtensionsBase.GetDatas<DataTops>(ReferenceType.Tops)?.All.FirstOrDefault();
        return [VelmoreBase.RankSystem?.Current, unit, unit?.Reference, slot, bonus, quest?.CurrentGrade?.reward, unit?.Reference?.Icon, unit?.Reference?.Name, top, PlacesClimbed, new WarningMsg("noads_title", "noads_text", "icons/no_ads")];
    }
}
