using System.Globalization;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The buttons to the other windows. They come one after another, and ring when there is something new.</summary>
public class WindowTopRight : WindowLorrish
{
    private const float RingDelay = 0.5f;
    private const float ButtonDelay = 1.8f;

    /// <summary>Where the button for the settings stands before and after there are others below it.</summary>
    private const float Low = 20;
    private const float High = 250;

    public Button? btnCrops;
    public Button? btnShop;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnShopNotification;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnDailyNotification;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnChainNotification;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnQuestsNotification;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable, UIAnimationEvent.Custom1)]
    public UTView? btnChainView;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnQuestsView;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnSettingsView;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnShopView;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnDailyView;

    [Plays(UIAnimationEvent.Enable, UIAnimationEvent.Disable)]
    public UTView? btnCropsView;

    /// <summary>The boxes that wait to be opened; its first child is their number.</summary>
    public Image? cropsNotification;

    public Button? btnDaily;
    public Button? btnQuests;
    public Button? btnChain;
    public Button? btnSettings;

    [ContentKey("sound")]
    public int soundNotification = -1;

    private readonly HashSet<UTView> _ringing = [];

    public override void Init()
    {
        base.Init();
        var step = Lorrish.Tutorial.Step;
        if (Lorrish.ChainAdsRewardReady) btnChainNotification!.PlayAnimation(UIAnimationEvent.Enable);
        ShowBoxes();
        btnCropsView!.Object.SetActive(step > 10);
        btnShopView!.Object.SetActive(step > 7);
        ShowLaterButtons(step > 12);
        if (!Lorrish.ChainAdsRewardReady && Lorrish.Chain.Counter <= 5) btnChainView!.PlayAnimation(UIAnimationEvent.Custom1);
        Bind(btnShop, Page.Shop, btnShopNotification);
        Follow(Lorrish.Gold, CheckShop);
        Follow(Lorrish.Seeds, CheckShop);
        Bind(btnChain, Page.Chain, null);
        Bind(btnDaily, Page.DailyBonus, btnDailyNotification);
        Bind(btnCrops, Page.Crops, null);
        Bind(btnQuests, Page.Quests, btnQuestsNotification);
        Bind(btnSettings, Page.Settings, null);
        for (var i = 0; i < 3; i++)
            if (Lorrish.Quests.At(i)?.State == QuestState.Completed) DelayedAction(RingDelay, () => Ring(btnQuestsNotification!));
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        switch (message)
        {
            case Message.DailyNotification:
                RingLater(btnDailyNotification!);
                break;
            case Message.ShopNotification:
                RingLater(btnShopNotification!);
                break;
            case Message.ChainRewardReady:
                RingLater(btnChainNotification!);
                break;
            case Message.QuestsNotification:
            case Message.QuestStateChanged when parameters.Get<DataQuest>()?.State == QuestState.Completed:
                if (_ringing.Add(btnQuestsNotification!)) Ring(btnQuestsNotification!);
                break;
            case Message.TutorialStepComplete:
                ShowNewButton(parameters.Get<long>());
                break;
            case Message.GardenModeChanged:
                Step(parameters.Get<GardenMode>() == GardenMode.Income);
                break;
            case Message.BoxReceived:
                ShowBoxes();
                break;
            case Message.RemakeChain:
                btnChainView!.PlayAnimation(UIAnimationEvent.Custom1);
                Silence(btnChainNotification!);
                break;
            case Message.ChainAdsStep when parameters.Int() == 6:
                btnChainView!.StopCyclicAnimations();
                break;
        }
    }

    private void Bind(Button? button, Page page, UTView? notification) => button.OnPress(() =>
    {
        if (notification != null) Silence(notification);
        Pages.Open(page);
    });

    private void ShowNewButton(long step)
    {
        if (step == 12) ShowLaterButtons(true);
        else if (step == 10) btnCropsView!.Object.SetActive(true);
        else if (step == 7) DelayedAction(ButtonDelay, () => btnShopView!.Object.SetActive(true));
    }

    private void ShowLaterButtons(bool show)
    {
        btnDailyView!.Object.SetActive(show);
        btnQuestsView!.Object.SetActive(show);
        btnChainView!.Object.SetActive(show);
        var y = show ? High : Low;
        btnSettings!.Object.Rect.AnchoredPosition = new Vector2(-20, y);
        btnSettingsView!.GetSet(UIAnimationEvent.Enable)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(-20, y, 0, 0));
        btnSettingsView.GetSet(UIAnimationEvent.Disable)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(220, y, 0, 0));
    }

    /// <summary>All buttons step aside while seeds are sown.</summary>
    private void Step(bool inside)
    {
        var way = inside ? UIAnimationEvent.Enable : UIAnimationEvent.Disable;
        foreach (var button in new[] { btnQuestsView, btnCropsView, btnDailyView, btnShopView, btnSettingsView }) button!.PlayAnimation(way);
        var beckons = btnChainView!.GetSet(UIAnimationEvent.Custom1)?.isPlaying == true;
        if (!inside) btnChainView.CompleteAnimations();
        btnChainView.PlayAnimation(way);
        if (!inside && beckons) btnChainView.PlayAnimation(UIAnimationEvent.Custom1);
    }

    private void ShowBoxes()
    {
        var owned = Lorrish.LootBoxes.Owned;
        cropsNotification!.Object.SetActive(owned > 0);
        cropsNotification.Object.Children[0].GetComponent<Text>()!.Value = owned.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>What the shop rang for may be out of reach again: the money went elsewhere.</summary>
    private void CheckShop()
    {
        if (_ringing.Contains(btnShopNotification!) && !Lorrish.Bonuses.ShopList.Exists(static offer => offer.EnoughMoney)) Silence(btnShopNotification!);
    }

    private void RingLater(UTView notification)
    {
        if (_ringing.Add(notification)) DelayedAction(RingDelay, () => RingUnlessSilenced(notification));
    }

    private void RingUnlessSilenced(UTView notification)
    {
        if (_ringing.Contains(notification)) Ring(notification);
    }

    /// <summary>A button that is not there yet rings without a sound.</summary>
    private void Ring(UTView notification)
    {
        if (!notification.Exists()) return;
        notification.PlayAnimation(UIAnimationEvent.Enable);
        if (notification.Object.ActiveInHierarchy) Sounds?.Play(soundNotification);
    }

    private void Silence(UTView notification)
    {
        _ringing.Remove(notification);
        notification.StopCyclicAnimations();
        notification.PlayAnimation(UIAnimationEvent.Disable);
        // The page that opens hides this panel, which would cut the motion short.
        notification.CompleteAnimations();
    }
}
