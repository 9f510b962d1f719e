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

    /// <summary>Number of the sound of a page that turns; below 0 there is none.</summary>
    [ContentKey("sound")]
    public int soundPage = -1;

    /// <summary>The same for a page that solves a riddle.</summary>
    [ContentKey("sound")]
    public int soundSolved = -1;

    private string _chapter = "";
    private int _pagesBefore;

    public override void Init()
    {
        base.Init();
        if (tBox == null) return;
        buttonBack?.Click += tBox.Back;
        tBox.PageChanged += () =>
        {
            var page = tBox.stack[^1];
            buttonBack?.Object.SetActive(tBox.stack.Count > 1);
            // Who leafs back solves nothing.
            var isNext = tBox.stack.Count > _pagesBefore;
            _pagesBefore = tBox.stack.Count;
            var isSolved = isNext && GetRefs<ReferenceOvidra>(ReferenceType.Ovidra)?.ItemsDict.GetValueOrDefault(page) is ReferencePage { isSolved: true };
            var sound = isSolved ? soundSolved : soundPage;
            if (sound >= 0) Sounds?.Play(sound);
            view?.PlayAnimation(UIAnimationEvent.Select);
            if (isNext) Data?.Remember(_chapter, page);
            if (DataOvidra.TintOf(tBox.stack) is { } tint) ground?.Color = tint;
        };
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<Color?>() is { } color) ground?.Color = color;
        if (parameters.Str() is not { } page || tBox == null) return;
        _chapter = page;
        _pagesBefore = 0;
        tBox.SetPage(Data?.StationOf(page) ?? page);
    }
}
