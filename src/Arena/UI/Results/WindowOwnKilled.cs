/*
 * Shows the result of a player whose group was taken and pays its rewards when the window closes.
 * AfterShow finishes the group and registers its reward as owed; Close clears that debt and pays
 * by itself. Between the two, _ownDataUnit says that a payment is still due.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>The player's leader was taken: what he gets all the same.</summary>
public class WindowOwnKilled : Window
{
    public Text? topPositionText;
    public Text? largestText;
    public Text? killerNickNameText;
    public Text? rewardAmountText;
    public Text? moneyAmountText;
    public Image? coloredImage;
    public Button? okButton;

    private PlayerHaslow? _killerDataMember;
    private PlayerHaslow? _ownDataUnit;

    public override void Init()
    {
        base.Init();
        okButton.OnPress(() => Close());
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        (_ownDataUnit, _killerDataMember) = (parameters.Get<PlayerHaslow>(), parameters.Get<PlayerHaslow>(1));
        if (_ownDataUnit == null || Payer is not { } payer) return;
        // Runs before the reward is registered and the texts are read, so that both see the group
        // as it stands after it.
        _ownDataUnit.Final(timeout: false);
        OwedReward.Set(_ownDataUnit);
        topPositionText?.Value = _ownDataUnit.Position.ToString(CultureInfo.InvariantCulture);
        largestText?.Value = _ownDataUnit.Largest.ToString(CultureInfo.InvariantCulture);
        // The killer may be missing; the name is then blank and the colours are white.
        killerNickNameText?.Value = _killerDataMember?.Nick ?? "";
        killerNickNameText?.Color = _killerDataMember?.Color ?? Color.White;
        coloredImage?.Color = _killerDataMember?.Color ?? Color.White;
        rewardAmountText?.Value = _ownDataUnit.RewardPlace?.GetAmountString(payer) ?? "";
        moneyAmountText?.Value = _ownDataUnit.Reward?.GetAmountString(payer) ?? "";
    }

    /// <summary>Leaving the match destroys the group, so its rewards are taken hold of first.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (_ownDataUnit is not { } group || Payer is not { } payer) return;
        // Emptied before anything else happens, so that a second call, even one caused by the
        // message below, returns at the guard and pays nothing.
        _ownDataUnit = null;
        var (reward, rewardPlace) = (group.Reward, group.RewardPlace);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        // The debt is dropped before the two payments, since this window now makes them itself.
        OwedReward.Clear();
        reward?.Get(payer, false, null);
        rewardPlace?.Get(payer, false, null);
        base.Close(timeout, parameters);
    }
}
