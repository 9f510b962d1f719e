using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>The table at the end of a match, and the player's reward: once, or twice for a look at an advertisement.</summary>
public class WindowResult : Window
{
    private const int GoodPlace = 3;

    /// <summary>Room for that many groups, and for each of them.</summary>
    private const int Rows = 10;
    private const float Row = 56;

    public RectTransform? playersTopPlacer;
    public Button? buttonDoubleReward;
    public Button? buttonSingleReward;
    public Text? getRewardText;

    /// <summary>How far to the right of the middle the table stands in a wide window.</summary>
    public float aside;

    /// <summary>Says which place the player has reached.</summary>
    public Text? titleText;

    /// <summary>The player's largest crowd, beside that of all his matches.</summary>
    public Text? largestText;

    [ContentKey("sound")]
    public int winSound = -1;

    [ContentKey("sound")]
    public int loseSound = -1;

    [ContentKey("row")]
    public string dataLargestId = "longs.peoples.max";

    private readonly List<IUIItem> _members = [];
    private PlayerHaslow? _ourPlayer;
    private ReferenceRewardStats? _reward;
    private ReferenceRewardPlace? _rewardPlace;

    /// <summary>An advertisement was watched for the second reward.</summary>
    private bool _rewarded;

    private bool _isWatching;
    private bool _isPaid = true;
    private float _height;

    public override void Init()
    {
        base.Init();
        _height = Rect.SizeDelta.Y;
        buttonSingleReward.OnPress(() => Close());
        buttonDoubleReward.OnPress(Double);
    }

    /// <summary>Once it is seen it stays until the reward is taken.</summary>
    public override void Reaction(Message message, object?[] parameters)
    {
        if (!OnScreen) base.Reaction(message, parameters);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        getRewardText?.Value = "c_get_extra_reward_caption".Translate();
        (_rewarded, _isWatching, _isPaid) = (false, false, false);
        (_ourPlayer, _reward, _rewardPlace) = (null, null, null);
        _members.ForEach(static member => member.DestroySelf());
        _members.Clear();
        foreach (var player in parameters.Get<List<PlayerHaslow>>() ?? [])
        {
            if (player.IsMine) (_ourPlayer, _reward, _rewardPlace) = (player, player.Reward, player.RewardPlace);
            if (playersTopPlacer != null && UIItemType.ItemTopRating.Create(playersTopPlacer, player) is { } member) _members.Add(member);
        }

        Rect.SizeDelta = Rect.SizeDelta with { Y = _height - (Math.Max(0, Rows - _members.Count) * Row) };
        if (_ourPlayer == null) return;
        titleText?.Value = _ourPlayer.Position == 1 ? "result_won".Translate() : "result_place".Translate().Format(_ourPlayer.Position);
        // This match is already counted among the others.
        var (largest, record) = (_ourPlayer.Largest, GetData<DataLong>(ReferenceType.Longs, dataLargestId)?.Value ?? 0);
        largestText?.Value = (largest < record ? "result_largest" : "result_record").Translate().Format(largest, record);
        Sounds?.Play(_ourPlayer.Position <= GoodPlace ? winSound : loseSound);
        OwedReward.Set(_ourPlayer);
    }

    /// <summary>The crowd is seen beside the table, where there is room for both.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        var size = World.Renderer.Size;
        if (OnScreen) Rect.AnchoredPosition = Rect.AnchoredPosition with { X = size.X > size.Y * 1.5f ? aside : 0 };
    }

    /// <summary>Pays once, whatever leads here. While an advertisement runs nothing does.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (_isPaid || _isWatching) return;
        _isPaid = true;
        OwedReward.Clear();
        Pay();
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, _rewarded);
        base.Close(timeout, parameters);
    }

    private void Double()
    {
        if (_isPaid || _isWatching || _reward == null || Payer is not { } payer) return;
        _isWatching = true;
        var wasAnswered = false;
        // The reward itself is paid by the advertisement after the callback, so that closing pays for the second time.
        _reward.Get(payer, true, watched =>
        {
            if (wasAnswered) return;
            wasAnswered = true;
            Completed(watched);
        });
    }

    private void Completed(bool watched)
    {
        _isWatching = false;
        if (!watched)
        {
            Event(Message.ShowWarning, "warning_text_no_video".Translate(), 2);
            return;
        }

        _rewarded = true;
        if (Payer is { } payer) _rewardPlace?.Get(payer, false, null);
        Close();
    }

    private void Pay()
    {
        if (Payer is not { } payer) return;
        if (_ourPlayer == null) Log.Error("OUR PLAYER IS NULL", this);
        _reward?.Get(payer, false, null);
        _rewardPlace?.Get(payer, false, null);
    }
}
