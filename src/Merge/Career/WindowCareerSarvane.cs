/*
 * Shows the player's own page, split into three tabs. Init looks up the records once and wires two
 * buttons; it must run before AfterShow, which follows three of those records so that their
 * changes redraw the page. UpdateTab fills one tab according to which toggle is on. The first tab
 * is switched on a frame after showing, by the OpenStats routine.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's own page: what was reached, which awards were won, and the account.</summary>
public partial class WindowCareerSarvane : Window
{
    [ContentKey("row")]
    public List<string> permanentBonusesIds = ["permanentBonuses.trackEarning", "permanentBonuses.unitsDiscount"];

    [ContentKey("row")]
    public string dataTopId = "tops.earnings";

    [ContentKey("row")]
    public string dataUserNameStringId = "strings.login";

    [ContentKey("row")]
    public string dataUserIdRefId = "strings.playerId";

    [ContentKey("row")]
    public string dataQuestRewardsId = "quests.rating001";

    [ContentKey("row")]
    public string dataBoolRateUsId = "bools.rateUs";

    [ContentKey("row")]
    public string purchaseADSFreeId = "olvantis.dovecrest.purchases.adsremove";

    /// <summary>The membership; it is free of advertisements too.</summary>
    [ContentKey("row")]
    public string dataPurchaseVIPId = "olvantis.dovecrest.purchases.vip";

    /// <summary>
    /// A negative number keeps the click silent; 0 still plays a sound.
    /// </summary>
    public int soundOnButtonClick = 12;

    // The tabs' template shows what belongs to each.
    public Toggle? statsToggle;
    public Toggle? gloryToggle;
    public Toggle? settingsToggle;

    /// <summary>
    /// Null until Init has run, and afterwards wherever a lookup finds nothing.
    /// </summary>
    private DataPermanentBonuses? _dataPermanentBonuses;
    private DataQuest? _dataQuest;
    private DataString? _userName;
    private DataString? _userId;
    private DataBool? _rateUs;
    private DataResource? _gold;
    private DataSlots? _slots;
    private DataTop? _top;
    private DataPurchase? _adsRemove;
    private DataPurchase? _club;

    public override void Init()
    {
        base.Init();
        // GetDatas takes a whole collection, GetData a single row by its id.
        _dataPermanentBonuses = GetDatas<DataPermanentBonuses>(ReferenceType.PermatentBonuses);
        _dataQuest = GetData<DataQuest>(ReferenceType.Quests, dataQuestRewardsId);
        _userName = GetData<DataString>(ReferenceType.Strings, dataUserNameStringId);
        _userId = GetData<DataString>(ReferenceType.Strings, dataUserIdRefId);
        _rateUs = GetData<DataBool>(ReferenceType.Bools, dataBoolRateUsId);
        // This id is fixed in the code, while the other single rows take theirs from the fields
        // above.
        _gold = GetData<DataResource>(ReferenceType.Resources, "resources.gold");
        _slots = GetDatas<DataSlots>(ReferenceType.Slots);
        _top = GetData<DataTop>(ReferenceType.Tops, dataTopId);
        _adsRemove = GetData<DataPurchase>(ReferenceType.Purchases, purchaseADSFreeId);
        _club = GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseVIPId);
        removeADSButton.OnPress(OnRemoveADS);
        userIdCopyButton.OnPress(OnCopyIdButtonClick);
    }

    /// <summary>A 2 among the parameters gives the keyboard to the settings' tab. The window always opens on the first one.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // Only these three redraw on a change; the other records are not followed here.
        Follow(_dataPermanentBonuses, UpdatePermanentBonuses);
        Follow(_gold, UpdateGold);
        Follow(_slots, UpdateSlots);
        // Any number but that of the settings' tab gives the keyboard to the first toggle.
        World.UI.Focus.Set(parameters.Int() == (int)CareerTabType.Settings ? settingsToggle : statsToggle);
        UpdateTab();
        StartRoutine(OpenStats());
    }

    /// <summary>Fills the tab that is open; the toggles call it.</summary>
    public void UpdateTab()
    {
        // Glory is asked first, then settings. With neither on, or both toggles missing, the
        // status tab is filled.
        if (gloryToggle is { IsOn: true }) UpdateGloryTab();
        else if (settingsToggle is { IsOn: true }) UpdateSettingsTab();
        else UpdateStatusTab();
    }

    /// <summary>For the buttons of the template.</summary>
    public void OnSoundByClick()
    {
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
    }

    /// <summary>
    /// Waits one frame, so the first UpdateTab in AfterShow still goes by the toggles as they were
    /// left.
    /// </summary>
    private IEnumerator OpenStats()
    {
        yield return null;
        statsToggle?.IsOn = true;
    }
}
