/*
 * Writes the balance of one resource into a text, at the start and again on each change that
 * Follow reports.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>What the player has in the purse.</summary>
public class ItemMoney : VelmoreBase
{
    public ReferenceGetter? money;
    public Text? amount;

    private DataResource? _money;

    protected override void OnStart()
    {
        _money = money?.GetData<DataResource>();
        Follow(_money, Refresh);
        Refresh();
    }

    /// <summary>
    /// Without a record it shows 0.
    /// </summary>
    private void Refresh() => amount?.Value = (_money?.Value ?? 0).ToString(CultureInfo.InvariantCulture);
}
