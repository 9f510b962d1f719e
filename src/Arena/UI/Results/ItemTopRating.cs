/*
 * Fills one row of the final table from a group's results. Initialize hands the group found among
 * its parameters to UpdateData, which can also be called directly to refresh the row. The money
 * texts are worded for the current payer, so without one the row stays as it was.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A group in the table at the end.</summary>
public class ItemTopRating : UIBase, IUIItem
{
    /// <summary>
    /// For the count and the icon of groups that are not the player's own.
    /// </summary>
    private static readonly Color Other = new(0.12f, 0.92f, 1);
    /// <summary>
    /// Indexed by position minus one: the first place takes the first colour.
    /// </summary>
    private static readonly Color[] Places = [new(0.92f, 0.75f, 0.08f), new(0.63f, 0.86f, 0.88f), new(0.8f, 0.45f, 0.2f)];

    public Image? teamColoredImage;
    public Text? rewardAmountText;
    public Text? moneyAmountText;

    /// <summary>Gold that the player has picked up on the way.</summary>
    public Text? pickedUpText;

    public RectTransform? rewardPlacer;
    public Image? skinsIcon;
    public Text? skinsAmountText;
    public Text? nicknameText;
    public Text? positionTopText;
    public RectTransform? positionTopPlacer;
    public RectTransform? deathIconPlacer;
    public RectTransform? ownSelectionBG;

    public UIItemType ItemType => UIItemType.ItemTopRating;

    public void Initialize(params object?[] parameters)
    {
        if (parameters.Get<PlayerHaslow>() is { } player) UpdateData(player);
    }

    public void UpdateData(PlayerHaslow player)
    {
        if (Payer is not { } payer) return;
        // A missing reward is logged but does not stop the row; its amount is then left blank
        // below.
        if (player.Reward == null) Log.Error($"EMPTY Reward for {player.Nick}", this);
        rewardPlacer?.Object.SetActive(player.RewardPlace != null);
        rewardAmountText?.Value = player.RewardPlace?.GetAmountString(payer) ?? "";
        moneyAmountText?.Value = player.Reward?.GetAmountString(payer) ?? "";
        // The plus sign appears only for an amount above zero; otherwise the text is emptied, so
        // that nothing remains from an earlier update.
        pickedUpText?.Value = player.PickedUp > 0 ? "+" + player.PickedUp.ToString(CultureInfo.InvariantCulture) : "";
        skinsAmountText?.Value = player.Count.ToString(CultureInfo.InvariantCulture);
        skinsAmountText?.Color = player.IsMine ? Color.White : Other;
        skinsIcon?.Color = player.IsMine ? Color.White : Other;
        nicknameText?.Value = player.Nick;
        positionTopText?.Value = player.Position.ToString(CultureInfo.InvariantCulture);
        // Positions count from 1, and a 0 would index before the array. Position 3 takes
        // Places[2], position 4 is already white.
        positionTopText?.Color = player.Position <= Places.Length ? Places[player.Position - 1] : Color.White;
        positionTopPlacer?.Object.SetActive(!player.IsDead);
        deathIconPlacer?.Object.SetActive(player.IsDead);
        ownSelectionBG?.Object.SetActive(player.IsMine);
        teamColoredImage?.Color = player.Color;
    }

    public void DestroySelf() => Object.Destroy();
}
