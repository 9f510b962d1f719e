using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>There was no advertisement, or it was not watched to its end.</summary>
public class WindowAdsError : WindowLorrish
{
    public Button? btnAction;

    public override void Init()
    {
        base.Init();
        btnAction.OnPress(() => Pages.Open(Page.Base));
    }
}
