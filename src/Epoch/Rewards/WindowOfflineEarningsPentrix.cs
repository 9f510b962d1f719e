using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// What was earned while the player was away: taken as it is, or doubled for an advertisement. Whoever closes the window
/// takes it as it is.
/// </summary>
public class WindowOfflineEarningsPentrix : Window
{
    public Text? nowTimeAmount;
    public Text? maxTimeAmount;
    public Text? saveAmount;
    public Button? getSavedButton;
    public Button? getExtraSavedButton;

    /// <summary>An advertisement decides about the payout.</summary>
    private bool _isPaying;

    private static DataEpochsPentrix? Epochs => GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _isPaying = false;
        Follow(Epochs, ShowAmount);
        ShowAmount();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (!_isPaying && Payer is { } payer) Epochs?.GetOfflineEarning(payer, OfflineEarningGettingType.Usual);
    }

    public override void Init()
    {
        base.Init();
        // Before the first show there is nothing to pay.
        _isPaying = true;
        getSavedButton.OnPress(() => Close());
        getExtraSavedButton.OnPress(OnGetExtraSaved);
    }

    private void ShowAmount()
    {
        if (Epochs is not { } epochs) return;
        nowTimeAmount?.Value = epochs.OfflineEarningTime.ToTimeFull();
        maxTimeAmount?.Value = epochs.OfflineEarningCup.ToTimeFull();
        saveAmount?.Value = "+" + epochs.OfflineEarned.ToFormatNumber(3, 1, true);
    }

    private void OnGetExtraSaved()
    {
        _isPaying = Payer is { } payer && Epochs?.GetOfflineEarning(payer, OfflineEarningGettingType.Ads) == true;
        if (_isPaying) Close();
        else ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "c_ads_no_video");
    }
}
