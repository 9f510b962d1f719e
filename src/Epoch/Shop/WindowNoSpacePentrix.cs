using Varnok.Engine;

namespace Varnok;

/// <summary>Tells that the board of an epoch is full, and merges all equal creatures there for an advertisement.</summary>
public class WindowNoSpacePentrix : Window
{
    public Button? additionalCloseButton;
    public Text? additionalCloseText;
    public Button? buttonMergeAll;
    public Text? countCaption;
    public Text? countMessage;

    [ContentKey("text")]
    public string messageKey = "caption_max_units";

    /// <summary>For an epoch that is not on the screen.</summary>
    [ContentKey("text")]
    public string otherEpochKey = "caption_max_units_there";

    [ContentKey("text")]
    public string closeKey = "button_ok";

    [ContentKey("text")]
    public string goThereKey = "button_go_there";

    public ReferencePriceAds mergeAllPrice = new();

    private DataEpochPentrix? _epoch;

    /// <summary>Takes the epoch that is full; without one it is the present one.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _epoch = parameters.Get<DataEpochPentrix>() ?? GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.Current;
        _epoch?.IsRoomWanted = !_epoch.CanMerge;
        var places = _epoch?.DataSlots.Items.Count ?? 0;
        countCaption?.Value = $"{_epoch?.Reference?.Name.Translate()} {places}/{places}";
        countMessage?.Value = (_epoch is { IsCurrent: false } ? otherEpochKey : messageKey).Translate().Format(places);
        additionalCloseText?.Value = (_epoch is { IsCurrent: false } ? goThereKey : closeKey).Translate();
        buttonMergeAll?.Interactable = _epoch?.CanMerge == true;
    }

    public override void Init()
    {
        base.Init();
        additionalCloseButton.OnPress(GoThere);
        buttonMergeAll.OnPress(AfterMergeAllTween);
    }

    /// <summary>Room is made by hand where the board is full, which need not be the one on the screen.</summary>
    private void GoThere()
    {
        Close();
        if (_epoch is { IsCurrent: false } epoch) GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.Current = epoch;
    }

    private void AfterMergeAllTween()
    {
        if (Payer is not { } payer || _epoch is not { CanMerge: true } epoch) return;
        if (!mergeAllPrice.Check(payer)) ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "c_ads_no_video");
        else mergeAllPrice.Pay(payer, watched =>
        {
            if (!watched) return;
            epoch.MergeAll();
            if (OnScreen) Close();
        });
    }
}
