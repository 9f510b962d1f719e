using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One member's line in a leaderboard.</summary>
public class ItemTop : UIBase, IUIItem
{
    private const int Medals = 3;

    // How many places the player has climbed.
    public SceneObject? deltaGO;
    public Text? deltaText;

    public Image? iconAvatar;
    public Text? place;
    public Text? nick;
    public Text? score;
    public Text? reward;

    /// <summary>What the reward is paid in.</summary>
    public Image? rewardIcon;

    /// <summary>Stands out behind the player's own line.</summary>
    public SceneObject? mine;

    /// <summary>Shown for the first three places.</summary>
    public Image? medal;

    private ReferenceRewardsPlace? _rewards;

    public virtual UIItemType ItemType => UIItemType.ItemTop;

    public DataMember? DataMember { get; set; }

    public int ID { get; set; }

    /// <summary>Takes the member and, where given, the rewards for places and how far the player has climbed.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        DataMember = parameters.Get<DataMember>();
        _rewards = parameters.Get<ReferenceRewardsPlace>();
        if (DataMember is { IsMe: true } && parameters.Get<long>() is var climbed && climbed > 0)
        {
            deltaGO?.SetActive(true);
            deltaText?.Value = climbed.ToFormatNumber();
        }

        UpdateInfo();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateInfo()
    {
        if (DataMember is not { } member) return;
        SetPosition(member.Place + 1);
        nick?.Value = member.Nick.Length > 0 ? member.Nick : $"Player_{member.PlayerId}";
        score?.Value = member.Score.ToFormatNumber(6, 0, false);
        mine?.SetActive(member.IsMe);
        Object.SiblingIndex = (int)member.Place;
        if (reward == null || Payer is not { } payer) return;
        var row = _rewards?.GetByPlace(member.Place + 1);
        reward.Value = row?.GetAmountString(payer) ?? "";
        rewardIcon.Show(row?.Icon);
        // With the text goes the picture that lies below it.
        reward.Object.SetActive(reward.Value.Length > 0);
    }

    /// <summary>Shows a place, from 1, that the member only passes.</summary>
    public void SetPosition(long n)
    {
        place?.Value = n.ToFormatNumber();
        if (medal == null) return;
        medal.Object.SetActive(n <= Medals);
        if (n <= Medals) medal.Show($"icons/place_{n}");
    }
}
