using System.Collections;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.UI.OVIDRA;

/// <summary>The loading screen of the shell: a bar that opens, fills, and says how far it is.</summary>
public class WindowLoadingScreenOvidra : COMMON.WindowLoadingScreen
{
    private const int BarHeight = 100;

    public Image? progressBar;

    [ContentKey("text")]
    public string localized = "caption_loading";

    /// <summary>The third change of its opening brings the bar to the view's width.</summary>
    [Plays(UIAnimationEvent.Open)]
    public UTView? viewProgress;

    public override void Init()
    {
        base.Init();
        viewProgress?.GetSet(UIAnimationEvent.Open)?.SetValueForItem(2, new Vector4(viewProgress.Rect.Size.X, BarHeight, 0, 0));
        viewProgress?.PlayAnimation(UIAnimationEvent.Open);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.SetStartPage) startPage = parameters.Get<Page>();
    }

    public override void LoadingProgress(float progress)
    {
        UTDebug.Log(DebugType.Temp, "Progress {0}", progress);
        progressBar?.FillAmount = progress;
        percentText?.Value = $"{localized.Translate()}{(int)(progress * 100)}%";
    }

    /// <summary>The way to any other first page leads over the base page.</summary>
    protected override void OpenStartPage()
    {
        Pages.Open(Page.Base);
        if (startPage != Page.Base) Coroutines?.StartStaticCoroutine(this, NextPage());
    }

    private IEnumerator NextPage()
    {
        yield return new WaitSeconds(0.01f);
        Pages.Open(startPage);
    }
}
