/*
 * Shows the task at one index of the season's list and follows it by polling. A routine calls
 * UpdateUI each second while the widget is enabled, and the buttons call it at once after they
 * change something. UpdateUI compares the task and its state with those drawn last, and rebuilds
 * the tile only when one of them differs or when it is forced to.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A task: what to do, how far it is, and what it pays.</summary>
public class ItemQuest : UIBase, IUIItem, IUIItemRect
{
    private static readonly Color Resting = new(0.8f, 0.8f, 0.8f, 1);

    public Image? bgr;
    public Image? icon;
    public Text? text;
    public Text? val1;
    public Text? val2;
    public Text? barValue;
    public Image? bar;

    /// <summary>Until the next task comes.</summary>
    public Text? time;

    public Button? buttonAction;

    /// <summary>Another task, please.</summary>
    public Button? btnChange;

    public RectTransform? prizeParent;
    public RectTransform? fillParent;

    [Plays(UIAnimationEvent.Custom1)]
    public UTView? clock;

    [Plays(UIAnimationEvent.Open)]
    public UTView? newQuest;

    private int _index;
    private DataQuestLorrish? _quest;
    private QuestState _lastState;

    public event Action? OnQuestCollected;

    public UIItemType ItemType => UIItemType.ItemQuest;

    private static DataLorrish Lorrish => DataLorrish.Current;

    public override void Init()
    {
        base.Init();
        newQuest!.PlayAnimation(UIAnimationEvent.Open);
        buttonAction.OnPress(Collect);
        btnChange.OnPress(() =>
        {
            // The state is set directly, without Collect, so the swapped task pays nothing and
            // raises no event.
            _quest?.SetState(QuestState.Collected);
            UpdateUI(false);
        });
    }

    public void Initialize(params object?[] parameters)
    {
        clock!.PlayAnimation(UIAnimationEvent.Custom1);
        _index = parameters.Int();
        UpdateUI(true);
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnEnable() => StartRoutine(Update1s());

    private IEnumerator Update1s()
    {
        // Has no end of its own. It draws first and waits afterwards, so the tile is current as
        // soon as it is enabled.
        while (true)
        {
            UpdateUI(false);
            yield return new WaitSeconds(1);
        }
    }

    private void Collect()
    {
        // Listeners hear of it only when the task was really collected, but the tile is refreshed
        // either way.
        if (_quest?.Collect(Payer!) == true) OnQuestCollected?.Invoke();
        UpdateUI(false);
    }

    private void UpdateUI(bool force)
    {
        // Stands before the early return, so the countdown moves even when nothing else has
        // changed. Time that has run out shows as 0.
        time!.Value = Math.Max(0, Lorrish.QuestTimes[_index].Left).ToTimeFull();
        var quest = Lorrish.Quests.At(_index);
        // An index without a task is treated like a collected one: the tile rests and shows the
        // countdown.
        var state = quest?.State ?? QuestState.Collected;
        if (quest == _quest && state == _lastState && !force) return;
        (_quest, _lastState) = (quest, state);
        ShowState(state);
        if (quest == null || state == QuestState.Collected)
        {
            text!.Value = "quests_new".Translate();
            return;
        }

        var row = quest.Reference!;
        // Relies on a first grade with at least two rewards, one for each label.
        var rewards = row.grades.items[0].rewards!.items;
        val1!.Value = "x " + Plain(rewards[0].amount);
        val2!.Value = "x " + Plain(rewards[1].amount);
        icon.Show(row.icon);
        text!.Value = Describe(quest);
        ShowProgress(quest, row);
    }

    private void ShowState(QuestState state)
    {
        var rests = state == QuestState.Collected;
        bgr.Show("UI/Icons/Elements/button_square_" + state switch { QuestState.Started => "blue", QuestState.Completed => "green", _ => "white" });
        bgr!.Color = rests ? Resting : Color.White;
        foreach (var part in new[] { icon!.Rect, prizeParent!, fillParent!, buttonAction!.Object.Rect }) part.Object.SetActive(!rests);
        // What is done can only be taken: the cross would throw its reward away.
        btnChange!.Object.SetActive(state == QuestState.Started);
        newQuest!.Object.SetActive(rests);
        clock!.Object.SetActive(rests);
        buttonAction.Interactable = state == QuestState.Completed;
    }

    private void ShowProgress(DataQuestLorrish quest, ReferenceQuestResource row)
    {
        // At least 1, so that the division below cannot be by zero.
        var amount = Math.Max(quest.Amount, 1);
        // The target is a total of the resource, so what is missing is subtracted from the amount.
        // With amount 10, target 50 and 43 in hand, 7 are missing and 3 are done, a share of 0.3.
        // A surplus stays at the full amount, and a missing resource counts as 0.
        var done = Math.Clamp(amount - (quest.TargetAmount - (row.resource.GetData<DataResource>()?.Value ?? 0)), 0, amount);
        var share = done / amount;
        // Gold and seeds are shown in percent, rounded down, so that 99.9 shows as 99 and 100
        // appears only when the task is done.
        barValue!.Value = row.Id is "quests.gold" or "quests.seeds" ? Plain(Math.Floor(share * 100)) + "%" : $"{Plain(done)}/{Plain(amount)}";
        bar!.FillAmount = (float)share;
    }

    private static string Describe(DataQuestLorrish quest)
    {
        var line = (quest.ReferenceId + ".text").Translate();
        // The first group takes a shortened number and the second a counted phrase. Other tasks
        // use their text as it stands.
        return quest.ReferenceId switch
        {
            "quests.gold" or "quests.seeds" or "quests.goldSpend" => line.Format(quest.Amount.ToFormatNumberLorrish(4)),
            "quests.sun" or "quests.rain" or "quests.weather" or "quests.market" or "quests.cat" or "quests.doghouse" =>
                line.Format(ExtensionMethods.GetLocatizedInclination((int)quest.Amount, "count", true)),
            _ => line,
        };
    }

    private static string Plain(double value) => value.ToString(CultureInfo.InvariantCulture);
}
