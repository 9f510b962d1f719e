/*
 * Shows one boost with its icon and texts, and hides the whole row while the boost has time left.
 * Changes of the bonus call UpdateInfo, which switches the object on and off; a press tries to buy
 * the bonus and warns on refusal.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Offers a boost for an advertisement, while it does not run.</summary>
public class ItemTimeBonusPentrix : UIBase, IUIItem
{
    public Image? bonusIcon;
    public Text? bonusName;
    public Text? bonusDescription;
    public Button? adsButton;

    private DataTimeBonus? _timeBonus;

    public UIItemType ItemType => UIItemType.ItemTimeBonus;

    public void Initialize(params object?[] parameters)
    {
        // Drops the earlier subscription first, so that a repeated call does not leave UpdateInfo
        // subscribed twice.
        Unfollow();
        _timeBonus = parameters.Get<DataTimeBonus>() ?? _timeBonus;
        if (_timeBonus?.Reference is not { } row) return;
        Follow(_timeBonus, UpdateInfo);
        bonusIcon.Show(row.Icon);
        bonusName?.Value = row.Name.Translate();
        bonusDescription?.Value = row.Description.Translate();
        UpdateInfo();
    }

    public void UpdateInfo() => Object.SetActive(_timeBonus is { Left.current: <= 0 });

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        adsButton.OnPress(OnAdsButtonClick);
    }

    private void OnAdsButtonClick()
    {
        // Only a plain false goes on to the warning. A missing bonus gives null, which also
        // differs from false and returns here, so _timeBonus is set below.
        if (Payer is not { } payer || _timeBonus?.Buy(payer, true) != false) return;
        Log.Info($"Can't ads bonus: {_timeBonus.ReferenceId}", this);
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "c_ads_no_video");
    }
}
