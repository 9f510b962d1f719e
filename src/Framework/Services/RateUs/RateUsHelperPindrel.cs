namespace Varnok;

/// <summary>Asks after every fifth level, from the twentieth on.</summary>
public class RateUsHelperPindrel : RateUsHelperBase
{
    private const long FirstLevel = 20;
    private const long LevelsBetween = 5;

    public override void Init(IPayer payer)
    {
        var level = payer.GetDatas<DataLevels>(ReferenceType.Scenes)?.Current ?? 0;
        if (level >= FirstLevel && level % LevelsBetween == 0) base.Init(payer);
    }
}
