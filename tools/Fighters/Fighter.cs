using Varnok.Engine;
using Varnok.UI;

namespace Varnok.Fighters;

/// <summary>Somebody who plays match after match, and in the bazaar buys the cheapest thing that he doesn't have yet.</summary>
/// <param name="size">The button of the team size that he chooses each time; empty for the usual one.</param>
/// <param name="map">The place where he always plays; empty for all.</param>
public sealed class Fighter(HeadlessHost host, Skill skill, int seed, string size = "", string map = "")
{
    private readonly HashSet<string> _known = [];

    private static EntitiesContainer Entities => ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)!;

    private static bool HasMarket => ExtensionsBase.Instance(StaticType.ItemShopController) != null;

    /// <summary>Whom he may choose and what he may buy by now.</summary>
    private static IEnumerable<string> Open =>
        Entities.Units.Where(static unit => unit.State != ItemShopState.Locked).Select(static unit => unit.Name)
            .Append(VelmoreBase.RankSystem!.Current!.Name)
            .Concat(HasMarket ? Entities.ShopEntities.Where(static goods => goods.State != ItemShopState.Locked).Select(static goods => goods.Title) : []);

    /// <summary>What his friends have done to others, and others to them, in all matches so far.</summary>
    public (int Frags, int Falls) Friends { get; private set; }

    /// <param name="experience">What he has learned before.</param>
    public void SignIn(int experience = 0)
    {
        host.Run(2);
        host.Tap("password");
        host.Hand.Type("paint");
        host.Tap("go");
        if (experience > 0) ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Increment(experience);
        _known.UnionWith(Open);
    }

    /// <summary>From the lobby back to it; tells what the match has brought.</summary>
    public string PlayMatch()
    {
        while (host.World.Find<WindowWarning>() is { okButton: { } ok })
        {
            host.Hand.Tap(ok.Object);
            host.Run(1);
        }

        if (size.Length > 0)
        {
            host.Tap("chart");
            host.Run(1);
        }

        if (map.Length > 0)
            foreach (var place in ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)!.GetMapsByType(MapType.Battle).OfType<ReferenceScene>()) place.IsAvailable = place.Name == "map_" + map;
        host.Tap(size.Length > 0 ? size : "fight");
        host.Run(4);
        var player = new Marksman(host, skill, ++seed);
        for (var seconds = 0; seconds < 400 && host.World.Find<WindowResult>() is not { continueButton.Object.ActiveInHierarchy: true }; seconds++) player.Play(1);
        var score = string.Join(':', ExtensionsBase.Instance<GameRules>(StaticType.GameRules)!.Teams!.OrderBy(static team => team.Key).Select(static team => $"{team.Value.Score,2}"));
        var units = host.World.FindAll<LocalSync>();
        var friends = units.FindAll(unit => !unit.IsMine && unit.Team == units.Find(static own => own.IsMine)?.Team);
        Friends = (Friends.Frags + friends.Sum(static friend => friend.Frags), Friends.Falls + friends.Sum(static friend => friend.Deaths));
        var statistics = ExtensionsBase.Instance<Statistics>(StaticType.Statistics)!;
        var (frags, damage) = (statistics.GetItem(StatisticParameter.Frags, 0), statistics.GetItem(StatisticParameter.Damage, 0));
        var (experience, credits) = (statistics.GetItem(StatisticParameter.Experience, 0), statistics.GetItem(StatisticParameter.Credits, 0));
        host.Hand.Press(Key.Escape);
        host.Run(4);
        var news = Open.Where(_known.Add).Select(static name => name.Translate()).ToList();
        return $"{score}  {frags,2} beaten, damage {damage,5}, experience {experience,4} -> {Unit.Experience,6}"
            + (HasMarket ? $", coins {credits,6} -> {ExtensionsBase.Instance<IProfile>(StaticType.Profile)!.Credits,7}" : "")
            + (news.Count > 0 ? $"   new: {string.Join(", ", news)}" : "") + Shop();
    }

    private static string Shop()
    {
        if (!HasMarket) return "";
        List<string> bought = [];
        while (Entities.ShopEntities.Where(static goods => goods.IsAvailable && goods.IsBuyAvailable()).MinBy(static goods => (int)goods.Cost) is { } cheapest)
        {
            cheapest.Buy();
            bought.Add(cheapest.Title.Translate());
        }

        return bought.Count > 0 ? $"   buys: {string.Join(", ", bought)}" : "";
    }
}
