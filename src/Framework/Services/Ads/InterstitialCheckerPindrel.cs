namespace Varnok;

/// <summary>Allows them after the first levels. No game uses it.</summary>
public class InterstitialCheckerPindrel : InterstitialCheckerBase
{
    public long minLevel = 2;

    public override bool Check(IPayer payer) => payer.GetDatas<DataLevels>(ReferenceType.Scenes)?.Current > minLevel;
}
