/*
 * Draws a quest: its name, how far the current step has come, and a row of items for the steps.
 * Initialize stores the data and UpdateInfo does the drawing, so UpdateInfo can be called again
 * whenever the data has changed. A quest without a current step is drawn as completed.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.HASLOW;

/// <summary>A quest with all its steps.</summary>
public class ItemQuestHaslow : UIBase, IUIItem
{
    public RectTransform? rewardsRoot;
    public Text? text;
    public Text? condition;
    public Slider? progressSlider;
    public Image? icon;

    private List<IUIItem>? _grades;
    private DataQuest? _dataQuest;

    public UIItemType ItemType => UIItemType.ItemQuest;

    public void Initialize(params object?[] parameters)
    {
        _dataQuest ??= parameters.Get<DataQuest>();
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (_dataQuest?.Reference is not { } quest) return;
        icon.Show(quest.Icon);
        if (_dataQuest.CurrentGrade is { } grade)
        {
            text?.Value = quest.Name;
            condition?.Value = string.Create(CultureInfo.InvariantCulture, $"{_dataQuest.Amount}/{grade.amount}");
            // A step that asks for nothing counts as full, which also avoids dividing by zero.
            progressSlider?.Value = grade.amount > 0 ? (float)(_dataQuest.Amount / grade.amount) : 1;
        }
        else
        {
            // The completed text names the amount of the last step, so the quest must have at
            // least one.
            text?.Value = quest.name.Translate().Format(quest.grades.items[^1].amount);
            condition?.Value = "label_completed".Translate();
            progressSlider?.Value = 1;
        }

        // The steps are created on the first call and afterwards only refreshed; they remember
        // their own data, so they need no parameters.
        if (_grades != null) _grades.ForEach(static item => item.Initialize());
        else if (rewardsRoot != null) _grades = DrawItems<IUIItem>(rewardsRoot, quest.grades, UIItemType.ItemRewardQuest, _dataQuest);
    }

    public void DestroySelf() => Object.Destroy();
}
