using Varnok.Engine;

namespace Varnok;

/// <summary>A quest: how far it has come, what it pays, and the button that takes that. It hides when all is taken.</summary>
public class ItemQuestSarvanes : UIBase, IUIItem
{
    private const string Rating = "quest.rating";

    public Image? icon;
    public Text? txtDescription;
    public Text? txtProgress;
    public Slider? sliderProgress;
    public Transform? rewardPricePlacer;
    public Button? btnClaim;
    public Text? btnClaimText;
    public int soundClaim = 7;

    private DataQuest? _quest;
    private ReferenceQuestGrade? _curGrade;
    private ItemPriceView? _priceViewVerticalItem;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemQuestView;

    public void Initialize(params object?[] parameters)
    {
        _quest = parameters.Get<DataQuest>();
        Follow(_quest, UpdateItem);
        btnClaim.OnPress(OnClaimClick);
        UpdateItem();
    }

    public void UpdateItem()
    {
        if (_quest?.Reference is not { } row) return;
        _curGrade = _quest.CurrentGrade;
        Object.SetActive(_quest.State != QuestState.Collected);
        if (_curGrade is not { } grade) return;

        icon.Show(grade.Icon);
        btnClaimText?.Value = "c_claim".Translate();
        txtDescription?.Value = row.Name.Translate();
        var progress = row.lowerBetter ? _quest.Amount : Math.Min(_quest.Amount, grade.amount);
        txtProgress?.Value = $"{DeviceText.Real(progress)}/{DeviceText.Real(grade.amount)}";
        sliderProgress?.Value = (float)(row.lowerBetter ? grade.amount / _quest.Amount : _quest.Amount / grade.amount);
        ShowReward(grade.reward, row.QuestType);

        var isDone = _quest.State == QuestState.Completed;
        btnClaim?.Object.SetActive(isDone);
        sliderProgress?.Object.SetActive(!isDone);
    }

    /// <summary>Takes the reward of the grade that is shown, once, and celebrates it.</summary>
    public void OnClaimClick()
    {
        if (_quest is not { State: QuestState.Completed } || Payer is not { } payer) return;
        var reward = _curGrade?.reward;
        if (!_quest.Collect(payer)) return;
        if (soundClaim >= 0) Sounds?.Play(soundClaim);
        ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.CongratulatePrice, Page.Quests, reward);
        UpdateItem();
    }

    public void DestroySelf() => Object.Destroy();

    /// <summary>A quest may have started afresh, or the language changed, since the row was last seen.</summary>
    protected override void OnEnable() => UpdateItem();

    private void ShowReward(ReferenceRewardUniversal? reward, string questType)
    {
        if (rewardPricePlacer == null || reward == null) return;
        if (_priceViewVerticalItem != null)
        {
            _priceViewVerticalItem.UpdateItem(reward);
            return;
        }

        List<PriceViewOption> options = questType == Rating ? [PriceViewOption.HideRight] : [];
        _priceViewVerticalItem = UIItemType.ItemPriceQuestView.Create<ItemPriceView>(rewardPricePlacer, reward, options);
    }
}
