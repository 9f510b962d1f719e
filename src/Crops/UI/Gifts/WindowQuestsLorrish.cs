/*
 * Lists the quests and counts collected ones towards a time bonus that is bought with nine of
 * them. An item reports a collected quest to OnQuestCollected, which only raises the stored count.
 * The marks and the button are redrawn through the Follow set up in Init. Once a second the quests
 * are checked and the timer text is written again.
 */
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The three tasks. Nine of them bring the rainbow.</summary>
public class WindowQuestsLorrish : WindowLorrish
{
    private const int RainbowTasks = 9;
    private const float Faint = 0.12f;

    [Plays(UIAnimationEvent.Open)]
    public UTView? cat;

    [Plays(UIAnimationEvent.Open)]
    public UTView? dog;

    public RectTransform? itemsParent;
    public Text? rainbowText;
    public Text? rainbowTitle;

    /// <summary>A mark for each task on the way to the rainbow, with a picture in it.</summary>
    public List<Image> checkers = [];

    public Image? rainbowBgr;
    public ReferenceGetter longRainbow = new(ReferenceType.Longs, "");
    public ReferenceGetter bonusRainbow = new(ReferenceType.TimeBonuses, "");
    public Button? rainbowButton;

    [Plays(UIAnimationEvent.Open)]
    public UTView? rainbowButtonView;

    public Color lit;
    public Color unlit;

    private readonly List<ItemQuest> _items = [];

    private DataLong Count => longRainbow.GetData<DataLong>()!;

    private DataTimeBonus Rainbow => bonusRainbow.GetData<DataTimeBonus>()!;

    public override void Init()
    {
        base.Init();
        Repeat(0, 1, Update1s);
        cat!.PlayAnimation(UIAnimationEvent.Open);
        dog!.PlayAnimation(UIAnimationEvent.Open);
        Follow(Count, UpdateRainbowItems);
        Follow(Rainbow, UpdateTimer);
        rainbowButton.OnPress(CallRainbow);
        // The first drawing, for a count that was stored earlier and has not changed yet.
        UpdateRainbowItems();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        for (var i = 0; i < Lorrish.QuestTimes.Length; i++)
        {
            // Items from an earlier showing are used again, so OnQuestCollected is attached only
            // once to an item and a quest is not counted twice.
            if (i < _items.Count)
            {
                _items[i].Initialize(i);
            }
            else if (UIItemType.ItemQuest.Create<ItemQuest>(itemsParent!, i) is { } item)
            {
                item.OnQuestCollected += OnQuestCollected;
                _items.Add(item);
            }
        }
    }

    private void Update1s()
    {
        Lorrish.QuestsCheck(Profile!);
        UpdateTimer();
    }

    private void UpdateTimer()
    {
        var left = Rainbow.Left.current;
        rainbowText!.Value = (left > 0 ? "quests_rainbow_active" : "quests_rainbow_text").Translate();
        // Fractions of a second are cut off: 59.9 is shown as 59, and below 1 the clock reads zero
        // while the bonus is still active.
        rainbowTitle!.Value = left > 0 ? ((int)left).ToTimeFull() : "quests_rainbow_title".Translate();
    }

    private void UpdateRainbowItems()
    {
        var count = Count.Value;
        for (var i = 0; i < checkers.Count; i++)
        {
            // With a count of 4 the marks 0 to 3 are lit and their pictures opaque, and the rest
            // are unlit and faint. The picture is the first child of the mark, which must have an
            // Image.
            checkers[i].Color = i < count ? lit : unlit;
            var picture = checkers[i].Object.Children[0].GetComponent<Image>()!;
            picture.Color = UTToolBox.SetAlpha(picture.Color, i < count ? 1 : Faint);
        }

        var full = count >= RainbowTasks;
        rainbowButton!.Interactable = full;
        rainbowBgr!.Color = full ? lit : unlit;
        // This runs at changes of the count, so an animation that is already playing is left alone
        // rather than begun again.
        if (!full) rainbowButtonView!.StopCyclicAnimations();
        else if (rainbowButtonView!.GetSet(UIAnimationEvent.Open)?.isPlaying != true) rainbowButtonView.PlayAnimation(UIAnimationEvent.Open);
    }

    private void CallRainbow()
    {
        // Below nine Buy is not even called, and the count goes back to 0 only if Buy succeeds, so
        // a refusal costs no marks.
        if (Count.Value >= RainbowTasks && Rainbow.Buy(Profile!, false)) Count.Set(0);
        UpdateTimer();
    }

    private void OnQuestCollected()
    {
        // The count stops at nine, so quests collected before the bonus is called are not saved
        // for the next one.
        if (Count.Value < RainbowTasks) Count.Increment(1);
    }
}
