using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>All crops, how many have reached each level, and the boxes in which their parts are found.</summary>
public class WindowCrops : WindowLorrish
{
    private const int Rarities = 4;
    private const int Rows = 3;

    /// <summary>The box is looked at for at least so long, in seconds.</summary>
    private const double LeastLook = 1;

    public RectTransform? itemsParent;
    public RectTransform? cropsLevelsParent;

    /// <summary>Covers the offers that come with the ninth plot.</summary>
    public RectTransform? shopItemsBlocker;

    /// <summary>What the opened box brought.</summary>
    public Text? textUnlock;

    /// <summary>A part that was there already is paid in gems.</summary>
    public RectTransform? textUnlockVal;

    /// <summary>A heading for each rarity.</summary>
    public List<Text> types = [];

    public RectTransform? boxesPanel;
    public RectTransform? unlockGO;
    public Button? unlockGOButton;
    public Button? btnInfo;
    public int itemSize = 200;
    public Vector2 itemSpacing = new(20, 30);

    [ContentKey("sound")]
    public int soundOpenBox = -1;

    private readonly List<ItemShop> _shopItems = [];
    private readonly List<ItemCropsLevel> _levelItems = [];
    private ItemPickPlant? _found;
    private double _openedAt;

    private ReferencePlants Table => (ReferencePlants)Lorrish.Plants.Reference!;

    public override void Init()
    {
        base.Init();
        ShowBlocker();
        Follow(Lorrish.LootBoxes, UpdatePurchases);
        unlockGOButton!.Click += CloseUnlockGO;
        btnInfo.OnPress(() => Pages.Open(Page.LootBoxesInfo, Page.Crops));
        CreateCrops();
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        ShowNames();
        UpdatePurchases();
        CreateLevels();
    }

    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        if (_found != null) Forget();
        DestroyLevels();
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.OpenBox) OpenBox(parameters);
        else if (message == Message.PartFound) ShowFound(parameters.Get<DataPlant>()!, parameters.Get<bool>());
        else if (message == Message.SlotOpened) ShowBlocker();
    }

    private void ShowBlocker() => shopItemsBlocker!.Object.SetActive(!Lorrish.AllSlotsOpened);

    /// <summary>Three rows, and a group of columns for each rarity.</summary>
    private void CreateCrops()
    {
        var left = 0f;
        for (var rarity = 0; rarity < Rarities; rarity++)
        {
            var crops = Lorrish.Plants.Plants.Where(plant => plant.Reference!.rarity == rarity).ToArray();
            for (var i = 0; i < crops.Length; i++)
            {
                if (UIItemType.ItemPickPlantC.Create<ItemPickPlant>(itemsParent!, crops[i], Page.Crops) is not { } tile) continue;
                tile.Object.Name = crops[i].ReferenceId;
                var x = left + (itemSize / 2f) + ((itemSize + itemSpacing.X) * (i / Rows));
                tile.Rect.AnchoredPosition = new Vector2(x, itemSize + itemSpacing.Y - ((itemSize + itemSpacing.Y) * (i % Rows)));
            }

            var heading = types[rarity];
            heading.Color = Table.plantRaritiesColors[rarity];
            heading.Rect.AnchoredPosition = heading.Rect.AnchoredPosition with { X = left };
            left += (itemSpacing.X * 2) + ((itemSize + itemSpacing.X) * ((crops.Length + Rows - 1) / Rows));
        }

        itemsParent!.SizeDelta = itemsParent.SizeDelta with { X = left };
    }

    /// <summary>The language may have changed since they were last seen.</summary>
    private void ShowNames()
    {
        for (var rarity = 0; rarity < Rarities; rarity++) types[rarity].Value = $"plantRarity_{(PlantRarity)rarity}".Translate();
        foreach (var tile in itemsParent!.Object.Children) tile.GetComponent<ItemPickPlant>()?.UpdateUI();
    }

    private void UpdatePurchases()
    {
        string[] ids = [Lorrish.LootBoxes.Owned > 0 ? "free" : "single", "common", "golden"];
        for (var i = 0; i < ids.Length; i++)
        {
            var offer = new ShopItemData(GetData<DataAction>(ReferenceType.Actions, "actions.lootBox." + ids[i])!);
            if (i < _shopItems.Count) _shopItems[i].Initialize(Page.Crops, offer);
            else if (UIItemType.ItemShop.Create<ItemShop>(boxesPanel!, Page.Crops, offer) is { } made) _shopItems.Add(made);
        }
    }

    private void CreateLevels()
    {
        for (var level = 0; level < Table.plantLevelsCount; level++)
        {
            var count = Lorrish.Plants.Plants.Count(plant => plant.Level >= level);
            var text = string.Create(CultureInfo.InvariantCulture, $"{count}/{Table.items.Count}");
            if (UIItemType.ItemCropsLevel.Create<ItemCropsLevel>(cropsLevelsParent!, level, text) is { } item) _levelItems.Add(item);
        }
    }

    private void DestroyLevels()
    {
        _levelItems.ForEach(static item => item.DestroySelf());
        _levelItems.Clear();
    }

    private void OpenBox(object?[] parameters)
    {
        if (_found != null) Forget();
        _openedAt = World.Time.Now;
        unlockGO!.Object.SetActive(true);
        textUnlock!.Value = "";
        textUnlockVal!.Object.SetActive(false);
        Sounds?.Play(soundOpenBox);
        _found = UIItemType.ItemPickPlant.Create<ItemPickPlant>(unlockGOButton!.Transform, parameters.Get<DataPlant>(), Page.Crops, true, parameters.Get<DataLootBoxLorrish>());
        // The crop lies on the veil: a tap on it closes the veil, too.
        if (_found != null) _found.button!.Click += CloseUnlockGO;
    }

    private void ShowFound(DataPlant plant, bool duplicate)
    {
        textUnlockVal!.Object.SetActive(duplicate);
        textUnlock!.Value = duplicate ? "crops_pieceDuplicate".Translate()
            : !plant.Completed ? "crops_pieceFound".Translate()
            : plant.Level > 0 ? "crops_plantLevelUp".Translate()
            : "crops_plantUnlocked".Translate().Format(plant.Reference!.name.Translate());
        if (OnScreen) RefreshLevels();
    }

    private void RefreshLevels()
    {
        DestroyLevels();
        CreateLevels();
    }

    private void CloseUnlockGO()
    {
        if (World.Time.Now - _openedAt >= LeastLook) Forget();
    }

    private void Forget()
    {
        _found?.DestroySelf();
        _found = null;
        unlockGO!.Object.SetActive(false);
    }
}
