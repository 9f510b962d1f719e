using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One day of a sequence of rewards: taken, next, or still locked.</summary>
public class ItemDailyBonusHaslow : UIBase, IUIItem
{
    /// <summary>Picture of a reward that is a unit.</summary>
    public Image? image;

    public Text? day;

    /// <summary>Where any other reward is shown.</summary>
    public RectTransform? rewardPlace;
    public UIItemType viewType = UIItemType.ItemPriceView;

    // Both take their colours from a set.
    public Image? back;
    public Image? gradient;
    public List<ColorSet> colors = [];

    public Image? imageLock;
    public Image? imageApply;
    public Image? imageDark;

    /// <summary>Shown when the reward is taken.</summary>
    public SceneObject? effect;

    private ReferenceRewardUniversal? _reward;
    private ItemPriceView? _view;

    public virtual UIItemType ItemType => UIItemType.ItemDailyBonus;

    public int ID { get; set; }

    /// <summary>Takes the position that the player has reached, the reward, and whether the next one can be had already.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _reward = parameters.Get<ReferenceRewardUniversal>() ?? _reward;
        if (_reward == null) return;
        ShowReward(_reward);
        var position = parameters.Int();
        var order = _reward.Order;
        imageApply?.Object.SetActive(order < position);
        var isLocked = order > position || (order == position && !parameters.Get<bool>());
        imageLock?.Object.SetActive(isLocked);
        imageDark?.Object.SetActive(isLocked);
        effect?.SetActive(false);
        WriteDay();
    }

    /// <summary>Again when the language changes.</summary>
    public void WriteDay() => day?.Value = "label_day".Translate().Format((_reward?.Order ?? 0) + 1);

    public virtual void DestroySelf() => Object.Destroy();

    /// <summary>Shows the reward as taken.</summary>
    public void Get()
    {
        effect?.SetActive(true);
        imageApply?.Object.SetActive(true);
    }

    /// <summary>The colours for a reward. A game whose units have looks of their own chooses by them.</summary>
    protected virtual ColorSet? GetColors(ReferenceRewardUniversal reward) => colors.Count > 0 ? colors[0] : null;

    private void ShowReward(ReferenceRewardUniversal reward)
    {
        if (back != null && gradient != null && GetColors(reward) is { } set)
        {
            back.Color = set.Back;
            gradient.Color = set.Gradient;
        }

        var isUnit = reward.ResourceType == ReferenceType.Units;
        image?.Object.SetActive(isUnit);
        if (isUnit) image.Show(reward.Icon);
        else if (_view != null) _view.UpdateItem(reward);
        else if (rewardPlace != null) _view = viewType.Create<ItemPriceView>(rewardPlace, reward);
    }
}
