/*
 * Shows the player id, the version and the rating button, and remembers which page to return to.
 */
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>The road-crossing game's settings. They lead back to where they were opened first, also after a page of their own.</summary>
public class WindowSettingsAmbrel : Window
{
    public Text? userIdText;
    public Text? appVersionText;
    public RectTransform? rateUsButtonPlace;
    public string dataUserIdRefId = "strings.playerId";
    public string rateUsIdDataId = "bools.rateUs";

    private Page _savedPage;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // A page passed in is remembered; without one, the remembered page becomes pageOnClose.
        // Opened from Base and later reopened without a page, the window still closes to Base.
        if (parameters.Get<Page>(1) is var back and not Page.None) _savedPage = back;
        else if (_savedPage != Page.None) pageOnClose = _savedPage;
        ApdateData();
    }

    public void ApdateData()
    {
        userIdText?.Value = "label_value".Translate().Format("c_id".Translate(), GetData<DataString>(ReferenceType.Strings, dataUserIdRefId)?.Value);
        appVersionText?.Value = "label_value".Translate().Format("c_version".Translate(), DevelopmentInfo?.Version);
        // Visible only if the flag exists and is false; missing data hides the button too.
        rateUsButtonPlace?.Object.SetActive(GetData<DataBool>(ReferenceType.Bools, rateUsIdDataId) is { Value: false });
    }
}
