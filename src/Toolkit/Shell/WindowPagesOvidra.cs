using UTTools;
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

    private void Remember(string page)
    {
        if (Data is not { } data || GetRef<ReferencePage>(ReferenceType.Ovidra, page) is not { isStation: true } || data.Stations.GetValueOrDefault(_chapter) == page) return;
        data.Stations[_chapter] = page;
        data.Send();
    }
}
