using Varnok.Engine;

namespace Varnok;

/// <summary>Pays for a match by its statistics, once, when it is over or the player leaves it.</summary>
public class Awards : StaticBehaviour
{
    private const string ExperienceId = "resources.experience";

    public AwardParameter[] awards = [];

    public override StaticType StaticType => StaticType.Awards;

    /// <summary>What so much of something pays.</summary>
    public (int Experience, int Credits) For(StatisticParameter parameter, float amount) =>
        Array.Find(awards, award => award.parameterType == parameter) is { parameterType: not StatisticParameter.None } award
            ? ((int)(award.experience * (int)amount), award.credits * (int)amount) : default;

    public List<StatisticItem> CalculateResultParams(List<StatisticItem> items)
    {
        var (experience, credits) = (0, 0);
        foreach (var item in items)
        {
            var pay = For(item.Parameter, item.Value);
            experience += pay.Experience;
            credits += pay.Credits;
        }

        Pay(experience, credits);
        items.Add(new StatisticItem(StatisticParameter.Experience, experience));
        items.Add(new StatisticItem(StatisticParameter.Credits, credits));
        return items;
    }

    /// <summary>Who leaves a match before its end keeps what he has done in it, but is not paid for having been there.</summary>
    public void PayForDeeds()
    {
        if (ExtensionsBase.Instance<Statistics>(StaticType.Statistics)?.Items is { Count: > 0 } items && !IsPaid(items)) CalculateResultParams(items);
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Result || parameters.Get<List<StatisticItem>>() is not { } items) return;
        var (show, context) = (parameters.Get<bool>(), parameters.Get<ResultContext>());
        if (show && context == ResultContext.CalculatedResult && !IsPaid(items)) CalculateResultParams(items);
        Event(Message.Result, show, parameters.Get<BattleResult>(), items, context);
    }

    protected override void OnStart() => Listen(StaticType.Statistics);

    /// <summary>The lines of the payment stay among the others until the next match.</summary>
    private static bool IsPaid(List<StatisticItem> items) => items.Exists(static item => item.Parameter == StatisticParameter.Experience);

    /// <summary>Ranks are reached by the record of the experience.</summary>
    private static void Pay(int experience, int credits)
    {
        if (ExtensionsBase.Instance<IProfile>(StaticType.Profile) is { } profile)
        {
            profile.AddExpa(experience);
            profile.AddCredits(credits);
        }

        var resources = GetDatas<DataResources>(ReferenceType.Resources);
        if (resources?.Contains(ExperienceId) == true) resources.GetItem<DataResource>(ExperienceId)?.Increment(experience);
    }
}
