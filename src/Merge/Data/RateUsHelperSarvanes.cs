namespace Varnok;

/// <summary>Asks only players who have come some way.</summary>
public class RateUsHelperSarvanes : RateUsHelperBase
{
    private const long LastLevelUnasked = 4;

    private ReferenceSettingsLevelHelper? _levelHelper;

    public override void Init(IPayer payer)
    {
        _levelHelper = new ReferenceSettingsLevelHelper();
        if (_levelHelper.CurrentSettings?.Level > LastLevelUnasked) base.Init(payer);
    }
}
