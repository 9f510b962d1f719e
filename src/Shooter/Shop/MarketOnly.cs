using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Something about coins, which is there only where they buy anything.</summary>
public class MarketOnly : UIBase
{
    /// <summary>The other way round: what takes its place elsewhere.</summary>
    public bool without;

    public static bool HasMarket => ExtensionsBase.Instance(StaticType.ItemShopController) != null;

    protected override void OnStart() => Object.SetActive(HasMarket != without);
}
