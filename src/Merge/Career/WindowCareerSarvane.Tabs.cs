/*
 * Fills the three tabs of the career window from records held by the rest of the class. Each tab
 * has its own update method that can be run repeatedly: texts and visibility are written anew,
 * while icons, awards and parameter views are created once and kept in the fields below. Bonus
 * icons and awards then follow their own records, but the two gold views change only when
 * UpdateGold or UpdateSlots is called. Copying the id and removing advertisements are the actions
 * handled here.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>What stands on the three tabs.</summary>
public partial class WindowCareerSarvane
{
    private const int AwardsInGroup = 3;

    // Stats
    public Text? txtUserLevel;
    public Text? txtUserName;
    public Text? txtUserRankLevel;
    public SceneObject? rankInformer;
    public Transform? ctrEquipmentsIcons;
    public Transform? ctrParamGoldCountView;
    public Transform? ctrParamGoldEarningView;

    // Glory
    public Text? txtCollectedAmounts;

    /// <summary>What the next award asks for.</summary>
    public Text? nextAward;

    public Transform? ctrFirstLevelAwards;
    public Transform? ctrSecondLevelAwards;
    public Transform? ctrThirdLevelAwards;
    public Transform? ctrMainAward;

    // Settings
    public Text? txtAppVersion;
    public Text? txtContactsUserName;
    public Button? userIdCopyButton;
    public Button? buttonRateUs;
    public SceneObject? ctrFeedbackButtons;
    public SceneObject? removeADSplace;
    public Button? removeADSButton;
    public Text? adsRemovePrice;

    /// <summary>
    /// A list with anything in it means that its items were made, and stops a second set from being
    /// created.
    /// </summary>
    private readonly List<IUIItem> _permanentBonuses = [];
    private readonly List<IUIItem> _questRewardsItems = [];
    private IUIItem? _goldCountItemView;
    private IUIItem? _goldDeltaItemView;

    public void UpdateStatusTab()
    {
        UpdateGold();
        UpdateSlots();
        UpdatePermanentBonuses();
        // Places count from 0, so a Place of 4 is shown as 5. With no league record the sum is -1
        // + 1 = 0, which hides the informer below.
        var place = (_top?.Place ?? -1) + 1;
        txtUserRankLevel?.Value = place.ToFormatNumber();
        rankInformer?.SetActive(_top is { Entered: true } && place > 0);
        txtUserLevel?.Value = $"{RankSystem?.Current?.Level} {"label_level".Translate()}";
        txtUserName?.Value = PlayerName.Friendly(_userName?.Value ?? "");
    }

    /// <summary>The awards never change in number, and follow the quest by themselves.</summary>
    public void UpdateGloryTab()
    {
        if (_dataQuest?.Reference is not { } quest) return;
        var grades = quest.grades.ItemsSorted;
        // Grades not yet reached. With 10 grades and 6 of them ahead, the text below reads 4/10.
        var ahead = grades.OfType<ReferenceQuestGrade>().Where(grade => !_dataQuest.HasReached(grade)).ToArray();
        txtCollectedAmounts?.Value = $"{"c_collected".Translate()} {grades.Count - ahead.Length}/{grades.Count}";
        // A completed quest announces the reward, a quest with grades ahead shows its name, and
        // otherwise the text is emptied.
        nextAward?.Value = _dataQuest.State == QuestState.Completed ? "career_reward".Translate() : ahead.Length > 0 ? quest.Name : "";
        // Stands after the texts so that they are refreshed on each call, though the awards are
        // made once.
        if (_questRewardsItems.Count > 0) return;
        Transform?[] groups = [ctrFirstLevelAwards, ctrSecondLevelAwards, ctrThirdLevelAwards, ctrMainAward];
        // Integer division puts grades 0 to 2 in the first group, 3 to 5 in the second and 6 to 8
        // in the third. Min sends 9 and beyond to the main award instead of past the end of the
        // array. A grade whose group is not set gets no award.
        for (var i = 0; i < grades.Count; i++)
            if (groups[Math.Min(i / AwardsInGroup, groups.Length - 1)] is { } group && UIItemType.ItemAwardIcon.Create(group, _dataQuest, grades[i]) is { } award)
                _questRewardsItems.Add(award);
    }

    public void UpdateSettingsTab()
    {
        txtAppVersion?.Value = $" {DevelopmentInfo?.Version}";
        txtContactsUserName?.Value = $" {_userId?.Value}";
        // Without the record both objects keep their visibility; with it, both are shown only
        // while its value is false.
        if (_rateUs != null)
        {
            buttonRateUs?.Object.SetActive(!_rateUs.Value);
            ctrFeedbackButtons?.SetActive(!_rateUs.Value);
        }

        // The offer needs a record with a count of 0 or less, so it is hidden when the record is
        // missing. A missing club record doesn't hide it, but a club count above 0 does.
        removeADSplace?.SetActive(_adsRemove is { Count: <= 0 } && _club is not { Count: > 0 });
        adsRemovePrice?.Value = _adsRemove?.FullPrice ?? "";
    }

    public void UpdateGold() => _goldCountItemView = ShowParameter(_goldCountItemView, ctrParamGoldCountView, "c_gold_count", _gold?.Value);

    public void UpdateSlots() => _goldDeltaItemView = ShowParameter(_goldDeltaItemView, ctrParamGoldEarningView, "c_earnng_pc", _slots?.Income);

    /// <summary>Makes the icons once; each follows its bonus by itself.</summary>
    public void UpdatePermanentBonuses()
    {
        if (_permanentBonuses.Count > 0 || ctrEquipmentsIcons == null) return;
        // An id without a record still gets an icon, which shows itself as an empty slot.
        foreach (var id in permanentBonusesIds)
            if (UIItemType.ItemEquipmentIcon.Create(ctrEquipmentsIcons, _dataPermanentBonuses?.Dictionary.GetValueOrDefault(id)) is { } icon)
                _permanentBonuses.Add(icon);
    }

    public void OnCopyIdButtonClick()
    {
        World.Input.Clipboard = _userId?.Value ?? "";
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "career_copied".Translate(), 2);
    }

    /// <summary>Grants the offer once: it is owned from then on.</summary>
    public void OnRemoveADS()
    {
        // Repeats the count test of the settings tab, so a press after the grant does nothing. The
        // tab is redrawn afterwards to take the offer away.
        if (_adsRemove is not { Count: <= 0 } || Payer is not { } payer) return;
        _adsRemove.Final(payer);
        UpdateSettingsTab();
    }

    /// <summary>
    /// Creates the view on the first call and initializes the same one again later. Callers must
    /// store the result, or the next call would create a second view.
    /// </summary>
    private static IUIItem? ShowParameter(IUIItem? item, Transform? place, string caption, double? value)
    {
        // With no place or no value yet, the existing view is returned untouched, so the caller's
        // field doesn't lose it.
        if (place == null || value == null) return item;
        object?[] parameters = [caption, value.Value.ToFormatNumber(6, 0, false)];
        if (item == null) return UIItemType.ItemParamView.Create(place, parameters);
        item.Initialize(parameters);
        return item;
    }
}
