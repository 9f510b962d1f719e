/*
 * Fills the settings each time the window is shown: UpdateData writes version, name and player id
 * and decides on two buttons, and UpdateToggleStrings words the three switches by their state. The
 * class follows no data, so a value that changes while the window is open appears only when these
 * methods run again. Records are looked up by id on each call rather than kept.
 */
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>Switches for sound, music and vibration, and who the player is.</summary>
public class WindowSettings : Window
{
    public Toggle? soundSwitcherToggle;
    public Toggle? musicSwitcherToggle;
    public Toggle? vibrationSwitcherToggle;
    public RectTransform? freeADSButtonRect;
    public RectTransform? rateUsButton;
    public Text? soundSwitcherText;
    public Text? musicSwitcherText;
    public Text? vibrationSwitcherText;
    public Text? userNickNameText;
    public Text? appVersionText;
    public Text? userIDText;

    [ContentKey("row")]
    public string dataUserNameStringId = "strings.login";

    [ContentKey("row")]
    public string dataUserIdRefId = "strings.playerId";

    [ContentKey("row")]
    public string rateUsId = "bools.rateUs";

    [ContentKey("row")]
    public string dataPurchaseRemoveAdsId = "olvantis.ostravel.removeads";

    [ContentKey("row")]
    public string dataPurchaseOfferId = "olvantis.ostravel.offers.hero";

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateData();
        UpdateToggleStrings();
    }

    public void UpdateData()
    {
        appVersionText?.Value = "label_value".Translate().Format("c_version".Translate(), DevelopmentInfo?.Version);
        userNickNameText?.Value = PlayerName.Friendly(GetData<DataString>(ReferenceType.Strings, dataUserNameStringId)?.Value ?? "");
        userIDText?.Value = "label_value".Translate().Format("c_id".Translate(), GetData<DataString>(ReferenceType.Strings, dataUserIdRefId)?.Value);
        // Hidden once the flag is true; without the record the button keeps its state.
        if (GetData<DataBool>(ReferenceType.Bools, rateUsId) is { } rated) rateUsButton?.Object.SetActive(!rated.Value);
        var offer = GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseOfferId);
        // Needs the first purchase to be known and not bought, while a missing offer counts as not
        // bought.
        freeADSButtonRect?.Object.SetActive(GetData<DataPurchase>(ReferenceType.Purchases, dataPurchaseRemoveAdsId) is { Count: <= 0 } && offer is not { Count: > 0 });
    }

    /// <summary>Called by the switches too.</summary>
    public void UpdateToggleStrings()
    {
        Write(soundSwitcherText, "caption_sound", soundSwitcherToggle);
        Write(musicSwitcherText, "caption_music", musicSwitcherToggle);
        Write(vibrationSwitcherText, "caption_vibration", vibrationSwitcherToggle);
    }

    /// <summary>
    /// The state becomes part of the key before translation: caption_sound turns into
    /// caption_sound_on or caption_sound_off, so a new switch needs both entries. A missing toggle
    /// reads as off.
    /// </summary>
    private static void Write(Text? text, string key, Toggle? toggle) => text?.Value = (key + (toggle is { IsOn: true } ? "_on" : "_off")).Translate();
}
