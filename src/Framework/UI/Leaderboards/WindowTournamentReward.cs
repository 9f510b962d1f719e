using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's place when a leaderboard has ended, and its reward.</summary>
public class WindowTournamentReward : Window
{
    private const float Moment = 0.01f;

    public Text? tournamentText;
    public Text? placeText;
    public Text? rewardText;

    /// <summary>What the reward is paid in.</summary>
    public Image? rewardIcon;

    public Image? imageMain;
    public Image? imageShadow;
    public Button? okButton;

    // Colours by place; the last one serves all further places.
    public List<Color> mainColors = [];
    public List<Color> shadowColors = [];

    private DataTop? _dataTop;
    private ReferenceRewardPlace? _reward;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _dataTop = parameters.Get<DataTop>();
        _reward = _dataTop?.Reference?.Rewards?.GetByPlace(_dataTop.RewardPlace);
        if (_dataTop == null || _reward == null || Payer is not { } payer)
        {
            // Not before everybody has heard of this page, or they would hear of the next one first.
            Close(Moment);
            return;
        }

        var place = _dataTop.RewardPlace;
        placeText?.Value = "label_place".Translate().Format(place);
        tournamentText?.Value = _dataTop.ReferenceId.Translate();
        rewardText?.Value = _reward.GetAmountString(payer);
        rewardIcon.Show(_reward.Icon);
        Paint(imageMain, mainColors, place);
        Paint(imageShadow, shadowColors, place);
    }

    /// <summary>Whoever leaves by another way than the button has won as well.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        Take();
    }

    public override void Init()
    {
        base.Init();
        okButton.OnPress(OnOk);
    }

    private static void Paint(Image? image, List<Color> colors, long place)
    {
        if (image != null && colors.Count > 0) image.Color = colors[(int)Math.Min(place - 1, colors.Count - 1)];
    }

    private void OnOk()
    {
        Take();
        Close();
    }

    private void Take()
    {
        if (_dataTop == null || _reward == null || Payer is not { } payer) return;
        _reward.Pay(payer);
        _reward = null;
        _dataTop.RewardPlace = -1;
        _dataTop.Reference?.DataScore?.Reset();
        _dataTop.LastPlace = 0;
        _dataTop.Send();
    }
}
