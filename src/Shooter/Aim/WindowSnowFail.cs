using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>The player is snowed in, and tries again.</summary>
public class WindowSnowFail : Window
{
    public Button? go;

    /// <summary>What to do better.</summary>
    public Text? advice;

    /// <summary>How many come in the next try, if these are fewer.</summary>
    public Text? left;

    /// <summary>Perhaps another one helps.</summary>
    public WeaponShelf? weapons;

    private string? _advice;
    private int _left;

    public override void Init()
    {
        base.Init();
        go.OnPress(static () => Pages.Open(Page.GameMode));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        (_advice, _left) = (parameters.Str(), parameters.Int());
        Write();
    }

    /// <summary>Also after a change of the language.</summary>
    public void Write()
    {
        advice?.Value = _advice.Translate();
        left?.Value = _left > 0 ? "aim_lost_left".Translate().Format(_left) : "";
        weapons?.Show();
    }
}
