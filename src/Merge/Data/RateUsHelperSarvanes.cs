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

    /// <summary>A window that the player has opened meanwhile is not pushed away: the question follows it.</summary>
    protected override void Ask(Page returnPage) => Pages.Queue(now: MainPage.IsOpen, Page.RateUs, Page.Base);
}
