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

    private readonly List<Button> _spots = [];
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
            view?.PlayAnimation(UIAnimationEvent.Select);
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
        var station = Data?.Stations.GetValueOrDefault(page) ?? page;
        tBox.SetPage(GetRef<ReferencePage>(ReferenceType.Ovidra, station) == null ? page : station);
    }

    private void ShowSpots(UTTextBox box, string page)
    {
        _spots.ForEach(static spot => spot.Object.Destroy());
        _spots.Clear();
        if (picture == null || GetRef<ReferencePage>(ReferenceType.Ovidra, page) is not { } row) return;
        foreach (var spot in row.spots)
        {
            if (spotPrefab?.Create<Button>(picture.Object) is not { } button) return;
            button.Object.Name = "Spot" + _spots.Count;
            var middle = new Vector2(spot.place.X, PageSpot.PictureSize - spot.place.Y);
            button.Rect.AnchorMin = (middle - (spot.size / 2)) / PageSpot.PictureSize;
            button.Rect.AnchorMax = (middle + (spot.size / 2)) / PageSpot.PictureSize;
            button.Rect.SizeDelta = Vector2.Zero;
            button.Rect.AnchoredPosition = Vector2.Zero;
            button.Click += () => box._SetPage(spot.page);
            _spots.Add(button);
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
