using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>
/// A crop as a tile: its picture, its level's colours, and the parts that are found on the way to the next level. It is
/// chosen for a plot, looked at in the collection, or shows what came out of a box.
/// </summary>
public partial class ItemPickPlant : UIBase, IUIItem, IUIItemRect
{
    /// <summary>Between two parts of the grid.</summary>
    private const float Gap = 2;

    /// <summary>Covers a place for a crop that does not exist yet.</summary>
    public RectTransform? fullLock;

    // The corners of a locked crop: parts 0 to 3.
    public RectTransform? lockTL;
    public RectTransform? lockTR;
    public RectTransform? lockBL;
    public RectTransform? lockBR;

    public RectTransform? bgrPartsParent;
    public Image? inner;

    /// <summary>Behind a locked crop of which nothing is found.</summary>
    public Image? allLocksBgr;

    public Image? partsBgr;

    /// <summary>The part that flies out of a box.</summary>
    public Image? duplicateNotifier;

    public Image? border;
    public Text? fullLockText;
    public Image? icon;
    public Text? nameText;
    public Button? button;
    public RectTransform? profitBonus;
    public Text? profitBonusText;
    public Text? countText;

    private readonly List<Image> _parts = [];
    private DataPlant? _plant;
    private DataSlotLorrish? _plot;
    private Page _page;
    private DataLootBoxLorrish? _lootBox;

    public UIItemType ItemType => UIItemType.ItemPickPlant;

    private static ReferencePlants Table => DataSlotLorrish.RefPlants;

    private RectTransform[] Locks => [lockTL!, lockTR!, lockBL!, lockBR!];

    public void Initialize(params object?[] parameters)
    {
        _lootBox = parameters.Get<DataLootBoxLorrish>();
        _page = parameters.Get<Page>();
        _plot = parameters.Get<DataSlotLorrish>();
        _plant = parameters.Get<DataPlant>();
        if (_page == Page.PickPlant) Rect.Size = parameters.Get<Vector2>();
        UpdateUI();
        if (_plant == null) return;
        if (_plant.Unlocked) button.OnPress(OnClick);
        if (_page != Page.Crops) return;
        if (parameters.Get<bool>())
        {
            Reveal();
            return;
        }

        var plant = _plant;
        plant.OnPartUnlocked += UpdateUI;
        plant.OnLevelUp += UpdateUI;
        WhenDestroyed(() =>
        {
            plant.OnPartUnlocked -= UpdateUI;
            plant.OnLevelUp -= UpdateUI;
        });
    }

    public void DestroySelf() => Object.Destroy();

    public void UpdateUI()
    {
        fullLock!.Object.SetActive(_plant == null);
        fullLockText!.Value = "crops_soon".Translate();
        if (_plant == null) return;
        var locked = !_plant.Unlocked;
        icon.Show(_plant.Reference!.icon);
        nameText!.Value = _plant.Reference.name.Translate();
        allLocksBgr!.Object.SetActive(locked && _plant.UnlockState == 0);
        border!.Color = Of(Table.plantLevelsColorsBorder, _plant.Level);
        inner!.Color = Of(Table.plantLevelsColors, _plant.Level);
        partsBgr!.Object.SetActive(!locked);
        partsBgr.Color = _plant.Completed ? Of(Table.plantLevelsColors, _plant.Level) : Color.Black.WithAlpha(0.35f);
        for (var i = 0; i < Locks.Length; i++) Locks[i].Object.SetActive(locked && !_plant.HasPart(i));
        bgrPartsParent!.Object.SetActive(!locked);
        if (!locked) ShowParts();
        ShowProgress();
    }

    /// <summary>Above the last level the colours stay.</summary>
    private static Color Of(List<Color> colors, int level) => colors[Math.Clamp(level, 0, colors.Count - 1)];

    private void ShowProgress()
    {
        var count = _plant!.PartsCount;
        var found = Enumerable.Range(0, count).Count(_plant.HasPart);
        countText!.Object.SetActive(found > 0);
        countText.Value = found > 0 ? string.Create(CultureInfo.InvariantCulture, $"{found}/{count}") : "";
        profitBonus!.Object.SetActive(_plant.Level > 0);
        profitBonusText!.Value = _plant.Level > 0 ? $"+{((_plant.ProfitsLevelBonus - 1) * 100).ToFormatNumberLorrish(3)}%" : "";
    }

    /// <summary>The parts as a square grid; what is found shines in the next level's colour.</summary>
    private void ShowParts()
    {
        var count = _plant!.PartsCount;
        var columns = (int)Math.Sqrt(count);
        if (_parts.Count != count)
        {
            _parts.ForEach(static part => part.Object.Destroy());
            _parts.Clear();
            var size = (bgrPartsParent!.Size.X - (Gap * (columns + 1))) / columns;
            for (var i = 0; i < count; i++) _parts.Add(CreatePart(i, columns, size));
        }

        for (var i = 0; i < count; i++)
            _parts[i].Color = Of(Table.plantLevelsColors, _plant.Level + (_plant.HasPart(i) ? 1 : 0)).WithAlpha(_plant.Completed ? 0 : 1);
    }

    private Image CreatePart(int index, int columns, float size)
    {
        var part = new SceneObject($"Bgr_{index}", bgrPartsParent!.Object, rect: true);
        part.Rect.Size = new Vector2(size);
        part.Rect.AnchoredPosition = new Vector2(At(index % columns), At(index / columns));
        var image = part.AddComponent<Image>(static image => image.RaycastTarget = false);
        image.Show("ui/white");
        return image;

        float At(int place) => (place - ((columns - 1) / 2f)) * (size + Gap);
    }

    private void OnClick()
    {
        if (_page != Page.PickPlant) return;
        Pages.Open(Page.Base);
        _plot!.SetPlant(_plant!.ReferenceId, Payer!);
    }
}
