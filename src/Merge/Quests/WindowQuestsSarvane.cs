using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The quests: those of the day, and the achievements.</summary>
public class WindowQuestsSarvane : Window, IGiver
{
    public ScrollView? scroller;
    public Transform? ctrDailyQuestsPlacer;
    public Transform? ctrAchievmentsPlacer;

    /// <summary>The daily quests with their heading; it goes when the last of them is taken.</summary>
    public SceneObject? objDailyContainer;

    private DataQuests? _dataQuests;
    private Dictionary<DataQuest, ItemQuestSarvanes>? _daylyItems;
    private Dictionary<DataQuest, ItemQuestSarvanes>? _achieveItems;

    /// <summary>A quest is done and its reward waits.</summary>
    public bool HasGift => GetDatas<DataQuests>(ReferenceType.Quests)?.Items.Exists(static quest => quest is DataQuest { State: QuestState.Completed }) == true;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataQuests ??= GetDatas<DataQuests>(ReferenceType.Quests);
        Follow(_dataQuests, UpdateBonuses);
        StartRoutine(Renew());
        PanelPlayer.ShowShopResources();
        UpdateBonuses();
        PutFinishedFirst(_daylyItems);
        PutFinishedFirst(_achieveItems);
        scroller?.VerticalPosition = 1;
    }

    public void UpdateBonuses()
    {
        if (_dataQuests == null) return;
        CheckAndCreate();
        objDailyContainer?.SetActive(_daylyItems?.Keys.Any(static quest => quest.State != QuestState.Collected) == true);
    }

    /// <summary>Makes the rows once: they follow their quests by themselves.</summary>
    public void CheckAndCreate()
    {
        if (_daylyItems != null || GetRefs<ReferenceQuests>(ReferenceType.Quests) is not { } table) return;
        (_daylyItems, _achieveItems) = ([], []);
        foreach (var row in table.ItemsSorted)
        {
            if (row is not ReferenceQuest quest) continue;
            if (quest.Data is not { } record)
            {
                Log.Error($"{row.Id} data is null! ", this);
                continue;
            }

            var isDaily = quest.section == QuestSection.DailyQuests;
            var place = isDaily ? ctrDailyQuestsPlacer : quest.section == QuestSection.Achievements ? ctrAchievmentsPlacer : null;
            if (place != null && UIItemType.ItemQuestView.Create<ItemQuestSarvanes>(place, record) is { } item) (isDaily ? _daylyItems : _achieveItems)[record] = item;
        }
    }

    /// <summary>What waits to be taken is seen without a search; the others follow in the table's order.</summary>
    private static void PutFinishedFirst(Dictionary<DataQuest, ItemQuestSarvanes>? items)
    {
        if (items == null) return;
        foreach (var (_, row) in items.OrderBy(static pair => pair.Key.State != QuestState.Completed)) row.Object.SetAsLastSibling();
    }

    /// <summary>A day may end while the player looks.</summary>
    private IEnumerator Renew()
    {
        while (true)
        {
            _dataQuests?.Renew();
            yield return new WaitSeconds(1);
        }
    }
}
