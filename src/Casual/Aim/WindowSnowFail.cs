using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The player is snowed in, and tries again.</summary>
public class WindowSnowFail : Window
{
    public Button? go;

    /// <summary>What to do better.</summary>
    public Text? advice;

    /// <summary>Perhaps another one helps.</summary>
    public WeaponShelf? weapons;

    private string? _advice;

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _advice = parameters.Str();
        Write();
    }

    /// <summary>Also after a change of the language.</summary>
    public void Write()
    {
        advice?.Value = _advice.Translate();
        weapons?.Show();
    }
}
