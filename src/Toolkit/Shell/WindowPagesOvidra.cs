using System.Globalization;
using System.Numerics;
using UTTools;
using Varnok.LORRISH;
using Varnok.Engine;

namespace Varnok.UI.OVIDRA;

/// <summary>Shows pages to read. The request names the first one, and may bring the colour of the tile that led here.</summary>
public class WindowPagesOvidra : WindowOvidra
{
    public UTTextBox? tBox;

    /// <summary>What lies behind the page's picture.</summary>
    public Image? ground;

    public RectTransform? picture;

    /// <summary>A button over what can be tapped in the picture.</summary>
    public Template? spotPrefab;

    /// <summary>Leads to the page before; hidden on the first one.</summary>
    public Button? buttonBack;

    /// <summary>How far the reader is; hidden where there is no way to follow.</summary>
    public SceneObject? progress;

    public Image? progressFill;
    public Text? progressText;

    /// <summary>Number of the sound of a page that turns; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundPage = -1;

    private readonly List<Image> _spots = [];
    private string _chapter = "";

    public override void Init()
    {
        base.Init();
        if (tBox == null) return;
        buttonBack?.Click += tBox.Back;
        tBox.PageChanged += () =>
        {
            buttonBack?.Object.SetActive(tBox.stack.Count > 1);
            if (soundPage >= 0) Sounds?.Play(soundPage);
            // Within a puzzle only its things change.
            if (PagePuzzle.Split(tBox.stack[^1]).Position.Length == 0) view?.PlayAnimation(UIAnimationEvent.Select);
            ShowSpots(tBox, tBox.stack[^1]);
            Remember(tBox.stack[^1]);
            ShowProgress(tBox.stack);
        };
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<Color?>() is { } color) ground?.Color = color;
        if (parameters.Str() is not { } page || tBox == null) return;
        _chapter = page;
        tBox.SetPage(Data?.OpeningOf(page) ?? page);
    }

    private void ShowSpots(UTTextBox box, string id)
    {
        _spots.ForEach(static spot => spot.Object.Destroy());
        _spots.Clear();
        var (page, position) = PagePuzzle.Split(id);
        if (picture == null || GetRef<ReferencePage>(ReferenceType.Ovidra, page) is not { } row) return;
        foreach (var spot in row.puzzle?.Show(page, position, World.Device.LocalNow) ?? row.spots)
        {
            if (spotPrefab?.Create<Image>(picture.Object) is not { } image) return;
            image.Object.Name = "Spot" + _spots.Count;
            if (spot.picture.Length > 0)
            {
                image.Sprite = ResourcesLoader?.Load<Sprite>(spot.picture);
                image.Color = Color.White;
            }

            var middle = new Vector2(spot.place.X, PageSpot.PictureSize - spot.place.Y);
            image.Rect.AnchorMin = (middle - (spot.size / 2)) / PageSpot.PictureSize;
            image.Rect.AnchorMax = (middle + (spot.size / 2)) / PageSpot.PictureSize;
            image.Rect.SizeDelta = Vector2.Zero;
            image.Rect.AnchoredPosition = Vector2.Zero;
            _spots.Add(image);
            if (spot.page.Length > 0) image.GetComponent<Button>()?.Click += () => box._SetPage(spot.page);
            else
            {
                image.RaycastTarget = false;
                image.GetComponent<Button>()?.Enabled = false;
            }
        }
    }

    private void ShowProgress(IReadOnlyList<string> way)
    {
        var place = way.Select(DataOvidra.Place).LastOrDefault(static place => place != null);
        progress?.SetActive(place != null);
        if (place is not var (number, total)) return;
        progressFill?.FillAmount = (float)number / total;
        progressText?.Value = string.Create(CultureInfo.InvariantCulture, $"{number} / {total}");
    }

    private void Remember(string page)
    {
        if (Data is not { } data || DataOvidra.StationToRemember(page) is not { } station || data.Stations.GetValueOrDefault(_chapter) == station) return;
        data.Stations[_chapter] = station;
        data.Send();
    }
}
