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

    private PlayerHaslow? killerDataMember;
    private PlayerHaslow? ownDataUnit;

    public override void Init()
    {
        base.Init();
        okButton.OnPress(() => Close());
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        (ownDataUnit, killerDataMember) = (parameters.Get<PlayerHaslow>(), parameters.Get<PlayerHaslow>(1));
        if (ownDataUnit == null || Payer is not { } payer) return;
        topPositionText?.Value = ownDataUnit.Position.ToString(CultureInfo.InvariantCulture);
        largestText?.Value = ownDataUnit.Largest.ToString(CultureInfo.InvariantCulture);
        killerNickNameText?.Value = killerDataMember?.Nick ?? "";
        killerNickNameText?.Color = killerDataMember?.Color ?? Color.White;
        coloredImage?.Color = killerDataMember?.Color ?? Color.White;
        rewardAmountText?.Value = ownDataUnit.RewardPlace?.GetAmountString(payer) ?? "";
        moneyAmountText?.Value = ownDataUnit.Reward?.GetAmountString(payer) ?? "";
    }

    /// <summary>Leaving the match destroys the group, so its rewards are taken hold of first.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (ownDataUnit is not { } group || Payer is not { } payer) return;
        ownDataUnit = null;
        var (reward, rewardPlace) = (group.Reward, group.RewardPlace);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar);
        reward?.Get(payer, false, null);
        rewardPlace?.Get(payer, false, null);
        group.Final(timeout: false);
        base.Close(timeout, parameters);
    }
}
