/*
 * Shows the version and refreshes the rate-us button on every opening and whenever the followed
 * flag changes; Init subscribes, AfterShow fills in.
 */
using Varnok.Engine;

namespace Varnok.UI.DROMLET;

/// <summary>The driving game's settings: the version, and a rate-us button until it was used.</summary>
public class WindowSettingsDromlet : Window
{
    public Text? version;
    public RectTransform? rateUsButton;
    public ReferenceGetter? rateUsBoolData;

    private DataBool? _isRated;

    public override void Init()
    {
        base.Init();
        if (rateUsButton == null) return;
        _isRated = rateUsBoolData?.GetData<DataBool>();
        Follow(_isRated, UpdateRateUsButtonState);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        version?.Value = "v" + DevelopmentInfo?.Version;
        UpdateRateUsButtonState();
    }

    /// <summary>
    /// Shown only while the flag exists and is false; without data _isRated is null and the button
    /// is hidden.
    /// </summary>
    public void UpdateRateUsButtonState() => rateUsButton?.Object.SetActive(_isRated is { Value: false });
}
