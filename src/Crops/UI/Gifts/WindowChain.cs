/*
 * Draws the steps of a reward chain and moves or pays it from a single button. While the wait is
 * not over, a press goes to Watch with Step as its continuation, and Step advances the counter.
 * Once IsReady holds, the same button pays the rows up to Chain.Counter. OnFrame runs the check of
 * the chain and shows the remaining time, while UpdateUI redraws the rest when the window is
 * shown, the reward gets ready, or a step, choice or payment has been made. A choice is kept in
 * _selected and written into the sixth row before payment.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>
/// The reward chain: each advertisement adds a reward and makes the wait longer. When it is over all are paid at once, and
/// the sixth is a crop that the player chooses.
/// </summary>
public class WindowChain : WindowLorrish
{
    private const int Steps = 6;

    /// <summary>The choice stands for the sixth.</summary>
    private const int ShownWhenReady = 5;

    /// <summary>Of many rewards only the last ones are announced.</summary>
    private const int Announced = 3;

    public RectTransform? itemsParent;
    public RectTransform? itemsParentChoose;
    public Button? buttonAction;
    public Image? buttonIcon;
    public ReferenceGetter chainID = new(ReferenceType.RewardsCounter, "");
    public Text? timeValue;
    public Text? timeCaption;

    /// <summary>All steps are taken, and it is not time yet.</summary>
    public Text? text;

    public Text? subtitle2;
    public Text? title1;
    public Text? title2;
    public ItemClock? itemClock;
    public Text? textButton;
    public ToggleGroup? toggleGroup;
    public List<Toggle> toggles = [];
    public List<ItemChain> itemsChoose = [];

    private readonly List<ItemChain> _items = [];
    /// <summary>
    /// Index into toggles, or -1 for no choice. With six steps taken it decides whether the button
    /// can be pressed.
    /// </summary>
    private int _selected = -1;

    public DataRewardCounter Chain => chainID.GetData<DataRewardCounter>()!;

    /// <summary>
    /// Indexes 0 to 5 are the steps, and the choices for the sixth begin at index 6.
    /// </summary>
    private List<ReferenceRewardUniversal> Rows => Chain.Reference!.rewards.items;

    private bool IsReady => Lorrish.ChainAdsRewardReady;

    public override void Init()
    {
        base.Init();
        ShowChoices();
        for (var i = 0; i < toggles.Count; i++)
        {
            // A for loop has one variable for all its handlers, so without this copy they would
            // all see toggles.Count.
            var choice = i;
            toggles[i].Changed += on =>
            {
                if (on) Choose(choice);
            };
        }

        buttonAction.OnPress(ButtonAction);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateUI();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        ChooseNone();
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.ChainRewardReady) UpdateUI();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Lorrish.ChainAdsCheck();
        var left = Lorrish.Row.timeChainAds.Left;
        var runs = Lorrish.ChainAdsLaunched && left > 0;
        timeValue!.Object.SetActive(runs);
        timeCaption!.Object.SetActive(runs);
        itemClock!.Object.SetActive(runs);
        if (runs) timeValue.Value = left.ToTimeFull();
    }

    private void UpdateUI()
    {
        var taken = Chain.Counter;
        var full = IsReady && taken == Steps;
        buttonAction!.Object.SetActive(IsReady || taken < Steps);
        // Below six steps no choice is needed. At six the button waits until _selected is 0 or
        // more.
        buttonAction.Interactable = taken < Steps || _selected >= 0;
        textButton!.Value = (IsReady ? "chain_button_reward" : "chain_button_next").Translate();
        buttonIcon!.Object.SetActive(!IsReady);
        text!.Object.SetActive(!IsReady && taken == Steps);
        title1!.Object.SetActive(!IsReady);
        title2!.Value = (IsReady ? "chain_title_reward" : "chain_title2").Translate().Format(ExtensionMethods.GetTimeString((int)Lorrish.Row.chainAdsAddition, 1, spaceAfterNumber: true).TrimEnd());
        subtitle2!.Object.SetActive(full);
        itemsParentChoose!.Object.SetActive(full);
        itemsParent!.AnchoredPosition = new Vector2(0, full ? 90 : 30);
        itemsParent.LocalScale = new Vector3(full ? 0.8f : 1);
        // When ready, three steps taken give three items, but six give five, because the choices
        // stand in for the last. Before that all six are drawn.
        ShowSteps(IsReady ? Math.Min(ShownWhenReady, taken) : Steps);
    }

    private void ShowSteps(int count)
    {
        // Items go from the end, so that the index of an item still matches its row.
        while (_items.Count > count)
        {
            _items[^1].DestroySelf();
            _items.RemoveAt(_items.Count - 1);
        }

        for (var i = 0; i < count; i++)
        {
            if (i < _items.Count) _items[i].Initialize(Rows[i], Chain.Counter);
            else if (UIItemType.ItemChain.Create<ItemChain>(itemsParent!, Rows[i], Chain.Counter) is { } item) _items.Add(item);
        }
    }

    private void ShowChoices()
    {
        for (var i = 0; i < itemsChoose.Count; i++) itemsChoose[i].Initialize(Rows[Steps + i], 0, true);
    }

    private void Choose(int choice)
    {
        toggleGroup!.AllowNone = false;
        _selected = choice;
        // Only the resource is copied, so the sixth row keeps its other values and ButtonAction
        // can pay it like the rest.
        Rows[Steps - 1].resourceId = Rows[Steps + choice].resourceId;
        UpdateUI();
    }

    private void ChooseNone()
    {
        // This goes first, so that the group lets its last toggle be switched off. The handler
        // from Init ignores a toggle that goes off.
        toggleGroup!.AllowNone = true;
        if (_selected >= 0) toggles[_selected].IsOn = false;
        _selected = -1;
    }

    private void ButtonAction()
    {
        if (!IsReady)
        {
            Watch(Chain.Reference!.adsPrice, Step);
            return;
        }

        var taken = Chain.Counter;
        // With six taken, i = 0 to 2 give 6, 5 and 4 and are paid silently, while i = 3 to 5 give
        // 3, 2 and 1 and are announced.
        for (var i = 0; i < taken; i++) Gifts.Pay(Rows[i], Profile!, tell: taken - i <= Announced);
        // Told only after the loop, so that what is paid are the rows the player saw. The choices
        // and steps are then drawn from Rows as read anew.
        Tell(Message.RemakeChain);
        ChooseNone();
        ShowChoices();
        UpdateUI();
    }

    private void Step()
    {
        Lorrish.AdsComplete();
        Lorrish.ChainStep();
        Tell(Message.ChainAdsStep, Chain.Counter);
        UpdateUI();
    }
}
