using System.Globalization;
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

    /// <summary>Leads to the page before; hidden on the first one.</summary>
    public Button? buttonBack;

    /// <summary>How far the reader is; hidden where there is no way to follow.</summary>
    public SceneObject? progress;

    public Image? progressFill;
    public Text? progressText;

    /// <summary>Number of the sound of a page that turns; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundPage = -1;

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
        if (Data is not { } data || GetRef<ReferencePage>(ReferenceType.Ovidra, page) is not { isStation: true } || data.Stations.GetValueOrDefault(_chapter) == page) return;
        data.Stations[_chapter] = page;
        data.Send();
    }
}
