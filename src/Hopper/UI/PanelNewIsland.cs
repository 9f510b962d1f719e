using Varnok.Engine;

namespace Varnok.HASLOW;

/// <summary>The next stage begins, or the last one is done.</summary>
public class PanelNewIsland : VENNIC.BlinkingInformer
{
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        captionLabel?.Value = parameters.Str().Translate();
    }
}
