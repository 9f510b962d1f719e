using Varnok.Engine;

namespace Varnok;

/// <summary>Tells beside a new ship how far it is to the next sea.</summary>
public sealed class SeaNews : UIBase
{
    public Text? text;

    protected override void OnEnable() => text?.Value = World.Find<Seas>()?.News ?? "";
}
