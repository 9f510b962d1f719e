using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The player is snowed in, and tries again.</summary>
public class WindowSnowFail : Window
{
    public Button? go;

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
    }
}
