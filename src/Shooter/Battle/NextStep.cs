using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Says what a match has opened: a rank, or somebody who joins. Else it says what comes next, and how far off it is.</summary>
public class NextStep : Panel
{
    public Text? label;

    private static List<Unit> Units => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.Units ?? [];

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Result || !parameters.Get<bool>() || parameters.Get<List<StatisticItem>>() is not { } items) return;
        var earned = items.Find(static item => item.Parameter == StatisticParameter.Experience)?.Value ?? 0;
        label?.Value = Tell(Unit.Experience - earned, Unit.Experience);
    }

    protected override void OnStart() => Listen(StaticType.Awards);

    private static string Tell(double before, double now)
    {
        List<string> news = [];
        if (RankSystem?.GetRank(now) is { } rank && rank != RankSystem.GetRank(before)) news.Add("news_rank".Translate().Format(rank.Name.Translate()));
        news.AddRange(Units.Where(unit => Price(unit) > before && Price(unit) <= now).Select(static unit => "news_unit".Translate().Format(unit.Name.Translate())));
        if (news.Count > 0) return string.Join("   ", news);
        List<(string Name, double At)> steps = [.. Units.Select(static unit => (unit.Name, (double)Price(unit)))];
        if (RankSystem?.GetRank(now) is { } known && RankSystem.GetRank((int)known.Level) is { } higher) steps.Add((higher.Name, higher.Cost));
        var next = steps.Where(step => step.At > now).DefaultIfEmpty().MinBy(static step => step.At);
        return next.Name == null ? "" : "news_next".Translate().Format(next.Name.Translate(), DeviceText.Whole((float)(next.At - now)));
    }

    private static int Price(Unit unit) => unit.Cost.GetCost(ValutaName.Point);
}
