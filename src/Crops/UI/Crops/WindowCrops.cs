/*
 * Lists the crops by rarity, counts them by level, offers the boxes and stages the opening of one.
 * Init builds the crop tiles, AfterShow brings names, offers and level counts up to date, and
 * AfterHide takes away the reveal and the level items. An OpenBox message puts a revealing tile on
 * the veil; that tile answers with PartFound, which fills in the result text and renews the
 * counts. Forget destroys the tile kept in _found and hides the veil.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>All crops, how many have reached each level, and the boxes in which their parts are found.</summary>
public class WindowCrops : WindowLorrish
{
    /// <summary>The box is looked at for at least so long, in seconds.</summary>
    private const double LeastLook = 1;

    /// <summary>The crops of each rarity.</summary>
    public List<RectTransform> rows = [];

    public RectTransform? cropsLevelsParent;

    /// <summary>Covers the offers that come with the ninth plot.</summary>
    public RectTransform? shopItemsBlocker;

    /// <summary>What the opened box brought.</summary>
    public Text? textUnlock;

    /// <summary>A part that was there already is paid in gems.</summary>
    public RectTransform? textUnlockVal;

    /// <summary>A heading for each rarity.</summary>
    public List<Text> types = [];

    /// <summary>Where the offers stand.</summary>
    public List<RectTransform> boxes = [];

    public RectTransform? unlockGO;
    public Button? unlockGOButton;
    public Button? btnInfo;
    public int itemSize = 152;
    public float itemSpacing = 13;

    [ContentKey("sound")]
    public int soundOpenBox = -1;

    private readonly List<ItemShop> _shopItems = [];
    private readonly List<ItemCropsLevel> _levelItems = [];
    /// <summary>
    /// The tile on the veil, or null when none is shown.
    /// </summary>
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

    /// <summary>A row for each rarity.</summary>
    private void CreateCrops()
    {
        // One index serves rows, types and the rarity colours, so the other two need an entry for
        // each row.
        for (var rarity = 0; rarity < rows.Count; rarity++)
        {
            types[rarity].Color = Table.plantRaritiesColors[rarity];
            // Starts half a tile in and grows by width plus gap: with 152 and 13 the tiles stand
            // at 76, 241 and 406.
            var x = itemSize / 2f;
            foreach (var crop in Lorrish.Plants.Plants.Where(plant => plant.Reference!.rarity == rarity))
            {
                // A tile that can't be made is passed over before x moves on, so the row has no
                // hole.
                if (UIItemType.ItemPickPlantC.Create<ItemPickPlant>(rows[rarity], crop, Page.Crops) is not { } tile) continue;
                tile.Object.Name = crop.ReferenceId;
                tile.Rect.AnchoredPosition = new Vector2(x, 0);
                x += itemSize + itemSpacing;
            }
        }
    }

    /// <summary>The language may have changed since they were last seen.</summary>
    private void ShowNames()
    {
        for (var rarity = 0; rarity < rows.Count; rarity++)
        {
            types[rarity].Value = $"plantRarity_{(PlantRarity)rarity}".Translate();
            foreach (var tile in rows[rarity].Object.Children) tile.GetComponent<ItemPickPlant>()?.UpdateUI();
        }
    }

    private void UpdatePurchases()
    {
        // The order matches boxes. An owned box takes the first place from the single offer, and
        // since made items are initialised again, the swap happens in the same item.
        string[] ids = [Lorrish.LootBoxes.Owned > 0 ? "free" : "single", "common", "golden"];
        for (var i = 0; i < ids.Length; i++)
        {
            var offer = new ShopItemData(GetData<DataAction>(ReferenceType.Actions, "actions.lootBox." + ids[i])!);
            if (i < _shopItems.Count) _shopItems[i].Initialize(Page.Crops, offer);
            else if (UIItemType.ItemShop.Create<ItemShop>(boxes[i], Page.Crops, offer) is { } made) _shopItems.Add(made);
        }
    }

    private void CreateLevels()
    {
        for (var level = 0; level < Table.plantLevelsCount; level++)
        {
            // Counts add up downwards: a crop at level 2 is counted at 0, 1 and 2.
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
        // A box can be opened while the last one is still shown. Its tile has to go first, or it
        // would stay on the veil with no field pointing to it.
        if (_found != null) Forget();
        _openedAt = World.Time.Now;
        unlockGO!.Object.SetActive(true);
        // Empty until PartFound arrives, or the last box's result would stand there during the
        // flight.
        textUnlock!.Value = "";
        textUnlockVal!.Object.SetActive(false);
        Sounds?.Play(soundOpenBox);
        // The tile finds its arguments by type. Page.Crops and true together lead its Initialize
        // into Reveal, which draws and books the part; without them it would only show the crop.
        _found = UIItemType.ItemPickPlant.Create<ItemPickPlant>(unlockGOButton!.Transform, parameters.Get<DataPlant>(), Page.Crops, true, parameters.Get<DataLootBoxLorrish>());
        // The crop lies on the veil: a tap on it closes the veil, too.
        if (_found != null) _found.button!.Click += CloseUnlockGO;
    }

    private void ShowFound(DataPlant plant, bool duplicate)
    {
        textUnlockVal!.Object.SetActive(duplicate);
        // A duplicate is told first, whatever state the crop is in. After that a crop with parts
        // missing reads as a found piece, a completed one at level 0 as unlocked, and one above it
        // as a level gained.
        textUnlock!.Value = duplicate ? "crops_pieceDuplicate".Translate()
            : !plant.Completed ? "crops_pieceFound".Translate()
            : plant.Level > 0 ? "crops_plantLevelUp".Translate()
            : "crops_plantUnlocked".Translate().Format(plant.Reference!.name.Translate());
        // A tile that goes away with the window reports its part, too. Level items made then could
        // be left over, and the next AfterShow would add a second set beside them.
        if (OnScreen) RefreshLevels();
    }

    private void RefreshLevels()
    {
        DestroyLevels();
        CreateLevels();
    }

    private void CloseUnlockGO()
    {
        // A tap after 0.4 seconds does nothing, one after 1 second closes the veil. The flight
        // takes twice 0.3 seconds, so the result is normally readable by then.
        if (World.Time.Now - _openedAt >= LeastLook) Forget();
    }

    private void Forget()
    {
        _found?.DestroySelf();
        _found = null;
        unlockGO!.Object.SetActive(false);
    }
}
