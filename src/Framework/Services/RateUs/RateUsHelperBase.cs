namespace Varnok;

/// <summary>Asks the player to rate the game: not once it is rated, and not too often. Each game adds its own moment.</summary>
public class RateUsHelperBase
{
    /// <summary>True once the player has rated.</summary>
    public string rateUsKey = "bools.rateUs";

    /// <summary>The pause between two requests.</summary>
    public RequirementTimeResource refRateUsTime = new();

    /// <summary>Asks now if it is time; the player returns to the present page.</summary>
    public virtual void Init(IPayer payer)
    {
        if (ExtensionsBase.GetData<DataBool>(ReferenceType.Bools, rateUsKey) is not { Value: false } || !refRateUsTime.Check(payer)) return;
        // The store of iOS asks by itself.
        if (!OperatingSystem.IsIOS())
            Ask(VelmoreBase.UI?.CurrentPage ?? Page.Base);
        refRateUsTime.Update(payer);
    }

    /// <summary>Opens the question.</summary>
    protected virtual void Ask(Page returnPage) => Pages.Queue(now: true, Page.RateUs, returnPage);
}
