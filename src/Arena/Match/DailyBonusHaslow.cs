using System.Collections;

namespace Varnok;

/// <summary>The day's gift waits for its turn among the news after a match.</summary>
public class DailyBonusHaslow : DailyBonusController
{
    public override bool IsExperienced => base.IsExperienced && Manager is not { HasNews: true };

    private static GameManagerHaslow? Manager => GameManager as GameManagerHaslow;

    protected override IEnumerator Offer(RequirementTimeResource period)
    {
        Manager?.TellNews();
        return base.Offer(period);
    }
}
