/*
 * Draws one step of a quest inside the row that ItemQuestHaslow builds. Initialize takes the quest
 * and the step from its parameters, sets the label and the done marks, and leaves the reward to
 * Show, which either fills the whole picture or places a small price view. Get switches on the
 * done mark and the effect without reading the data.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A step of a quest: what it brings, and whether it is done.</summary>
public class ItemQuestGradeHaslow : UIBase, IUIItem
{
    public Image? image;
    public Text? day;
    public RectTransform? rewardPlace;
    public Image? back;
    public Image? gradient;
    public List<ColorSet> colors = [];
    public Image? imageApply;
    public Image? imageDark;
    public SceneObject? effect;

    [ContentKey("text")]
    public string dayKey = "label_day";

    /// <summary>Rewards of these tables show as a whole picture.</summary>
    public List<ReferenceType> fullImageType = [ReferenceType.Units, ReferenceType.Effects];

    private ReferenceQuestGrade? _grade;
    private DataQuest? _dataQuest;
    private ItemPriceView? _price;

    public UIItemType ItemType => UIItemType.ItemRewardQuest;

    public void Initialize(params object?[] parameters)
    {
        // Values once found are kept, so ItemQuestHaslow can call Initialize with no parameters to
        // refresh the marks of a step already on the screen.
        _dataQuest ??= parameters.Get<DataQuest>();
        _grade ??= parameters.Get<ReferenceQuestGrade>();
        if (_grade == null || _dataQuest == null) return;
        // A step that brings nothing is only on the way.
        Object.SetActive(_grade.reward is { ResourceId.Length: > 0 });
        if (_grade.reward is { ResourceId.Length: > 0 } reward) Show(reward);
        day?.Value = dayKey.Translate().Format(_grade.level + 1);
        // Steps count from 0, the label from 1. With Level 2, steps 0 and 1 are marked as done and
        // step 2 is still dark.
        imageApply?.Object.SetActive(_grade.level < _dataQuest.Level);
        imageDark?.Object.SetActive(_grade.level >= _dataQuest.Level);
    }

    public void Get()
    {
        effect?.SetActive(true);
        imageApply?.Object.SetActive(true);
    }

    public void DestroySelf() => Object.Destroy();

    private void Show(ReferenceRewardUniversal reward)
    {
        var isWhole = fullImageType.Contains(reward.ResourceType);
        colors.Paint(isWhole ? GetRef<ReferenceObjectHaslow>(reward.ResourceType, reward.ResourceId)?.typeUnit ?? "" : "", back, gradient);
        image?.Object.SetActive(isWhole);
        // The price view is made once; a refresh that finds it still there does not put a second
        // one into rewardPlace.
        if (isWhole) image.Show(reward.Icon);
        else if (!_price.Exists() && rewardPlace != null) _price = UIItemType.ItemPriceQuestView.Create<ItemPriceView>(rewardPlace, reward);
    }
}
