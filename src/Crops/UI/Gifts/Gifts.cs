/*
 * Helpers shared by the widgets that show rewards and the code that pays them. What a reward is
 * gets decided by looking for words in its resource id, so a new kind of id must be checked
 * against Frame, Amount and Tell alike.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>How rewards of the calendar and of the chain are shown, announced and paid.</summary>
internal static class Gifts
{
    public const string Permanent = "pBonus.profits.permanent";

    /// <summary>Big things get a yellow frame, and a smaller picture in it.</summary>
    public static void Frame(ReferenceRewardUniversal reward, Image? frame, Image? icon)
    {
        var big = reward.resourceId.Contains("plant", StringComparison.Ordinal) || reward.resourceId.Contains("permanent", StringComparison.Ordinal);
        frame.Show("UI/Icons/Elements/button_square_" + (big ? "yellow" : "white"));
        icon.Show(reward.icon);
    }

    public static string Amount(ReferenceRewardUniversal reward)
    {
        // Time warps are shown in hours: 7200 seconds give 2. An entry that is not found gives 0.
        if (reward.resourceId.Contains("timeWarps", StringComparison.Ordinal))
            return ((ExtensionsBase.GetData<DataTimeWarp>(ReferenceType.TimeWarps, reward.resourceId)?.Reference?.reward.seconds ?? 0) / 3600).ToString(CultureInfo.InvariantCulture);
        return reward.amount.ToString(CultureInfo.InvariantCulture) + (reward.rewardType == RRUType.Multiplication ? "X" : "");
    }

    public static string Multiple(double factor) => "×" + DeviceText.Real(factor);

    public static void Pay(ReferenceRewardUniversal reward, IPayer payer, bool tell = true)
    {
        // Announced before it is paid, because the notice reads the plant's level and the next
        // bonus factor as they are before the reward changes them.
        if (tell) Tell(reward, payer);
        reward.Do(payer, null, (long)reward.amount);
    }

    private static void Tell(ReferenceRewardUniversal reward, IPayer payer)
    {
        var id = reward.resourceId;
        // The first word found wins, so the order matters. A plant at its last level gives no
        // notice, though Pay still carries out the reward.
        object[]? notice =
            Has("plant") ? DataLorrish.Current.Plants.GetItem<DataPlant>(id) is { IsLastLevel: false } plant ? [PopupType.Plants, plant.Reference?.icon ?? ""] : null
            : Has("gold") ? [PopupType.Gold, reward.GetAmount(payer)]
            : Has("gems") ? [PopupType.Gems, reward.GetAmount(payer)]
            : Has("seeds") ? [PopupType.Seeds, reward.GetAmount(payer)]
            : Has("permanent") ? [PopupType.Permanent, DataLorrish.Current.Bonuses.GetItem<DataBonusLorrish>(id)!.NextFactor]
            : Has("lootBox") ? [PopupType.Box, reward.amount]
            : null;
        if (notice != null) ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, notice);

        bool Has(string part) => id.Contains(part, StringComparison.Ordinal);
    }
}
