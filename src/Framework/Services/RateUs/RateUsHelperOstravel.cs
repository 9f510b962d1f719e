using Varnok.Engine;

namespace Varnok;

/// <summary>Asks on a day on which the player has won.</summary>
public class RateUsHelperOstravel : RateUsHelperBase
{
    public string dataWinDailyId = "longs.wins.daily";

    public override void Init(IPayer payer)
    {
        Log.Info("Init in Ostravel");
        if (ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, dataWinDailyId) is { Value: > 0 }) base.Init(payer);
    }
}
