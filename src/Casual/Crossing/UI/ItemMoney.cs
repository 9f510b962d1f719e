using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>What the player has in the purse.</summary>
public class ItemMoney : Component
{
    public ReferenceGetter? money;
    public Text? amount;

    private DataResource? _money;

    protected override void OnStart()
    {
        _money = money?.GetData<DataResource>();
        _money?.OnChangedItem += Refresh;
        Refresh();
    }

    protected override void OnDestroy() => _money?.OnChangedItem -= Refresh;

    private void Refresh() => amount?.Value = (_money?.Value ?? 0).ToString(CultureInfo.InvariantCulture);
}
