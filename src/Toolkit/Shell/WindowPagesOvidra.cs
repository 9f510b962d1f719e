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

    /// <summary>Stands beside each chapter that is solved.</summary>
    public Sprite? star;

    /// <summary>How many riddles are solved; hidden where there is no way to follow.</summary>
    public SceneObject? progress;

    public Image? progressFill;
    public Text? progressText;

    /// <summary>Number of the sound of a page that turns; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundPage = -1;

    private const string Chapters = "chapters";

    private readonly List<Image> _spots = [];
    private readonly List<Image> _stars = [];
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
            Remember(tBox.stack);
            ShowProgress(tBox.stack);
            MarkChapters(tBox);
            if (DataOvidra.TintOf(tBox.stack) is { } tint) ground?.Color = tint;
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
        var isRiddle = way.Any(static page => DataOvidra.Place(page) != null);
        progress?.SetActive(isRiddle);
        if (!isRiddle) return;
        var (solved, total) = (Data?.AllSolved.Count ?? 0, DataOvidra.Riddles.Count);
        progressFill?.FillAmount = (float)solved / total;
        progressText?.Value = string.Create(CultureInfo.InvariantCulture, $"{solved} / {total}");
    }

    /// <summary>Each link of the list opens the first riddle of a chapter, which goes on to that of the next link.</summary>
    private void MarkChapters(UTTextBox box)
    {
        _stars.ForEach(static image => image.Object.Destroy());
        _stars.Clear();
        if (box.stack[^1] != Chapters || box.currentPage is not { } page || box.textLabel is not { } label || Data is not { } data) return;
        for (var i = 0; i < page.Links.Count; i++)
        {
            var link = page.Links[i];
            var next = page.Links.ElementAtOrDefault(i + 1)?.tag;
            if (DataOvidra.Riddles.SkipWhile(id => id != link.tag).TakeWhile(id => id != next).Except(data.AllSolved).Any()) continue;
            var image = new SceneObject("star", label.Object, rect: true).AddComponent<Image>();
            image.Sprite = star;
            image.RaycastTarget = false;
            image.Rect.AnchorMin = image.Rect.AnchorMax = new Vector2(0, 1);
            image.Rect.Size = new Vector2(44);
            image.Rect.AnchoredPosition = new Vector2(link.position.X + link.size.X + 56, -link.position.Y);
            _stars.Add(image);
        }
    }

    private void Remember(IReadOnlyList<string> way)
    {
        if (Data is not { } data) return;
        var isNew = data.Solve(way[^1], way);
        if (DataOvidra.StationToRemember(way[^1]) is { } station && data.Stations.GetValueOrDefault(_chapter) != station)
        {
            data.Stations[_chapter] = station;
            isNew = true;
        }

        if (isNew) data.Send();
    }
}
