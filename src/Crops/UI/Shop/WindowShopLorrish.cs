using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The shop: a tab for each thing that one can pay with, and one with the best of all.</summary>
public class WindowShopLorrish : WindowLorrish
{
    private const string Home = "home";
    private const int HomeTab = 4;
    private const float TabWidth = 187;
    private const float SelectedTabWidth = 234;
    private const float TabGap = 11;
    private const float TabsHeight = 92;
    private const float LargeOffers = 1.08f;

    /// <summary>Where the cat is out of sight.</summary>
    private const float CatAway = 1610;

    [Plays(UIAnimationEvent.Open, UIAnimationEvent.Close)]
    public UTView? cat;

    /// <summary>A list for each tab.</summary>
    public List<RectTransform> itemsParent = [];

    public Button? btnClose;
    public RectTransform? togglesRect;
    public List<Toggle> toggles = [];

    /// <summary>What each tab sells for; a tab without anything is hidden.</summary>
    public List<string> resources = [];

    /// <summary>Stands in an empty list.</summary>
    public Text? nothing;

    [ContentKey("sound")]
    public int soundCat = -1;

    [ContentKey("sound")]
    public int soundTab = -1;

    private List<ItemShop>[] _items = [];
    private int _currentTab = HomeTab;
    private bool _confirming;

    private DataBonusesLorrish Bonuses => Lorrish.Bonuses;

    public override void Init()
    {
        base.Init();
        cat!.PlayAnimation(UIAnimationEvent.Open);
        cat.OnPointerDownHandler += _ => OnCat();
        cat.OnAnimationCompleted += (_, end) =>
        {
            if (end == UIAnimationEvent.Close) cat.PlayAnimation(UIAnimationEvent.Open);
        };
        _items = [.. toggles.Select(static _ => new List<ItemShop>())];
        for (var i = 0; i < toggles.Count; i++)
        {
            var tab = i;
            toggles[i].Object.SetActive(resources[i].Length > 0);
            toggles[i].Changed += on => OnTabChanged(tab, on);
        }

        btnClose.OnPress(() => Pages.Open(Page.Base));
        Follow(Bonuses, UpdateUI);
        ShowTabs(Lorrish.Tutorial.Step > 9);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage)
        {
            // The counters stand beside the open shop, too.
            if (parameters.Get<Page>() == Page.Shop && OnScreen) OpenTab(parameters.Int());
            else if (parameters.Get<Page>() != Page.Shop) _confirming = parameters.Get<Page>() == Page.PurchaseConfirm;
        }

        base.Reaction(message, parameters);
        if (message == Message.TutorialStepComplete) ShowTabs(parameters.Get<long>() > 8);
    }

    /// <summary>Whoever comes back from a purchase finds the tab that was open.</summary>
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (!_confirming || parameters.Int() > 0) OpenTab(parameters.Int());
        PlaceTabs();
        UpdateUI();
    }

    /// <summary>Counts from the last tab on. As long as the tabs are hidden only that one opens: nobody could leave another.</summary>
    private void OpenTab(int wanted) => toggles[HomeTab - (togglesRect!.Object.ActiveSelf ? wanted : 0)].IsOn = true;

    /// <summary>While the tabs are hidden the offers take their room.</summary>
    private void ShowTabs(bool show)
    {
        togglesRect!.Object.SetActive(show);
        var list = itemsParent[HomeTab];
        list.LocalScale = new Vector3(show ? 1 : LargeOffers);
        list.Object.Parent!.Rect.SetMargins(0, 6, show ? -7 : -20, show ? TabsHeight : 0);
    }

    private void UpdateUI() => UpdateItems(resources[_currentTab] switch
    {
        "resources.gems" => GemOffers(),
        Home => QuickOffers(),
        var resource => Bonuses.ShopList.Where(offer => offer.ResourceID == resource),
    });

    private IEnumerable<ShopItemData> GemOffers()
    {
        foreach (var row in ((ReferenceRewardsUniversal)GetRefs<ReferenceCollection>(ReferenceType.Rewards)!).items)
        {
            switch (row.resourceType)
            {
                case ReferenceType.TimeWarps:
                    yield return new ShopItemData(GetData<DataTimeWarp>(row.resourceType, row.resourceId)!);
                    break;
                case ReferenceType.Actions:
                    yield return new ShopItemData(GetData<DataAction>(row.resourceType, row.resourceId)!);
                    break;
                case ReferenceType.PermatentBonuses when Bonuses.GetItem<DataBonusLorrish>(row.resourceId) is { NextGrade: { } grade } bonus:
                    yield return new ShopItemData(bonus, grade);
                    break;
            }
        }

        if (Lorrish.AllSlotsOpened) yield return new ShopItemData(GetData<DataAction>(ReferenceType.Actions, "actions.lootBox.common")!);
    }

    /// <summary>The next thing for gold, the next for seeds, and one for gems.</summary>
    private IEnumerable<ShopItemData> QuickOffers()
    {
        var gems = GemOffers().ToArray();
        ShopItemData?[] offers =
        [
            Bonuses.ShopList.Find(static offer => offer.ResourceID == "resources.gold"),
            Bonuses.ShopList.Find(static offer => offer.ResourceID == "resources.seeds"),
            gems.Length > 0 ? gems[Lorrish.PurchaseGemsWithPriority % gems.Length] : null,
        ];
        return offers.OfType<ShopItemData>();
    }

    private void UpdateItems(IEnumerable<ShopItemData> offers)
    {
        var shown = offers.Take(((ReferenceBonusesLorrish)Bonuses.Reference!).shopItemsCount).ToArray();
        var items = _items[_currentTab];
        for (var i = 0; i < shown.Length; i++)
        {
            if (i < items.Count)
            {
                items[i].Initialize(shown[i], Page.Shop);
            }
            else if (UIItemType.ItemShop.Create<ItemShop>(itemsParent[_currentTab], shown[i], Page.Shop) is { } made)
            {
                made.Object.Name = $"Item_{i}";
                items.Add(made);
            }
        }

        items.Skip(shown.Length).ToList().ForEach(static item => item.DestroySelf());
        items.RemoveRange(shown.Length, Math.Max(0, items.Count - shown.Length));
        nothing!.Object.SetActive(shown.Length == 0);
    }

    private void OnCat()
    {
        cat!.KillAnimations();
        cat.GetSet(UIAnimationEvent.Close)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(CatAway, cat.Rect.AnchoredPosition.Y, 0, 0));
        cat.PlayAnimation(UIAnimationEvent.Close);
        Lorrish.Resource("resources.cat").Increment(1);
        Sounds?.Play(soundCat);
    }

    private void OnTabChanged(int tab, bool on)
    {
        var view = toggles[tab].Object.GetComponent<UTView>()!;
        if (!on)
        {
            view.PlayAnimation(UIAnimationEvent.Deselect);
            return;
        }

        if (tab == _currentTab) return;
        _currentTab = tab;
        Sounds?.Play(soundTab);
        view.PlayAnimation(UIAnimationEvent.Select);
        PlaceTabs();
        UpdateUI();
    }

    /// <summary>From the right to the left, with more room for the open one.</summary>
    private void PlaceTabs()
    {
        for (var i = 0; i < toggles.Count; i++) itemsParent[i].Object.Parent!.SetActive(i == _currentTab);
        var x = 0f;
        for (var i = 1; i < toggles.Count; i++)
        {
            if (resources[i].Length == 0) continue;
            var view = toggles[i].Object.GetComponent<UTView>()!;
            view.GetSet(UIAnimationEvent.Custom1)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(x, 0, 0, 0));
            view.PlayAnimation(UIAnimationEvent.Custom1);
            var width = i == _currentTab ? SelectedTabWidth : TabWidth;
            view.Rect.Size = view.Rect.Size with { X = width - TabGap };
            x -= width;
        }
    }
}
