using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What the player's experience opens next, and how far off it is. After a match also what that has opened.</summary>
public class NextStep : Panel
{
    /// <summary>The bar waits until the pay has been told.</summary>
    private const float Delay = 1.4f;

    /// <summary>Gone when there is nothing left to reach.</summary>
    public SceneObject? next;

    public Text? label;

    /// <summary>How much is left.</summary>
    public Text? rest;

    /// <summary>What comes after it.</summary>
    public Text? later;

    public Image? icon;
    public Image? way;

    /// <summary>Seen only when there is some.</summary>
    public SceneObject? news;

    public Text? newsLabel;
    public Image? newsIcon;

    private double? _before;
    private ValueTween<float>? _growth;

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Result && parameters.Get<bool>() && parameters.Get<List<StatisticItem>>() is { } items)
            _before = Unit.Experience - (items.Find(static item => item.Parameter == StatisticParameter.Experience)?.Value ?? 0);
        else if (message is not (Message.SetPage or Message.EntitiesInited or Message.TranslateAll)) return;
        Tell();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.Awards);
        Tell();
    }

    /// <summary>The way grows by what the match has brought.</summary>
    protected override void OnEnable()
    {
        if (_before is not { } before || way == null) return;
        var steps = Step.Goals(Step.All(), Unit.Experience);
        var end = Step.Share(steps, Unit.Experience, Unit.Experience);
        way.FillAmount = Step.Share(steps, before, Unit.Experience);
        _growth?.Kill();
        _growth = World.Tweens.To(() => way.FillAmount, share => way.FillAmount = share, end, 0.9f);
        _growth.Delay = Delay;
    }

    private void Tell()
    {
        var now = Unit.Experience;
        var all = Step.All();
        var steps = Step.Goals(all, now);
        var ahead = steps.FindAll(step => step.At > now);
        var reached = all.FindAll(step => step.At > (_before ?? now) && step.At <= now);
        news?.SetActive(reached.Count > 0);
        // Several have a line each.
        newsLabel?.Value = reached.Count == 1 ? reached[0].News : string.Join('\n', reached.Select(static step => step.News.Replace('\n', ' ')));
        if (reached.Count > 0) newsIcon?.Sprite = reached[^1].Picture;
        next?.SetActive(ahead.Count > 0);
        if (ahead.Count == 0) return;
        // A rank says by itself that it is ahead, and needs the room.
        label?.Value = ahead[0].From == null ? "news_ahead".Translate().Format(ahead[0].Name) : ahead[0].Name;
        icon?.Sprite = ahead[0].Picture;
        rest?.Value = "news_next".Translate().Format(WindowAccountInfo.GetMoneyFormat(DeviceText.Whole((float)(ahead[0].At - now)), " "));
        later?.Value = ahead.Count > 1 ? "news_later".Translate().Format(ahead[1].Name) : "";
        if (_growth is not { IsDone: false }) way?.FillAmount = Step.Share(steps, now, now);
    }

    /// <summary>Something that opens at so much experience: somebody who joins, a weapon, a map, or a rank with what is for sale from it on. The way to a rank begins with the one before, as in the player's plate.</summary>
    private sealed record Step(string Name, string News, Sprite? Picture, double At, bool IsTitle = false, double? From = null)
    {
        public static List<Step> All()
        {
            if (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities) is not { } entities) return [];
            List<Step> steps = [];
            foreach (var unit in entities.Units.Where(static unit => unit.Cost.GetCost(ValutaName.Point) > 0))
                steps.Add(new Step(unit.Name.Translate(), "news_unit".Translate().Format(unit.Name.Translate()), Load("Textures/Units/" + unit.Icon), unit.Cost.GetCost(ValutaName.Point)));
            foreach (var weapon in ExtensionsBase.GetDatas<DataWeapons>(ReferenceType.Weapons)?.All.Where(static weapon => weapon.Experience > 0) ?? [])
                steps.Add(new Step(weapon.Reference!.Name.Translate(), "news_weapon".Translate().Format(weapon.Reference.Name.Translate()), Load(weapon.Reference.Icon), weapon.Experience));
            foreach (var map in ExtensionsBase.Instance<ISceneManager>(StaticType.SceneManager)?.GetMapsByType(MapType.Battle).OfType<ReferenceScene>().Where(static map => map.experience > 0) ?? [])
                steps.Add(new Step(map.Name.Translate(), "news_map".Translate().Format(map.Name.Translate()), map.IconSprite, map.experience));
            for (var rank = RankSystem?.GetRank(0); rank != null && RankSystem!.GetRank((int)rank.Level) is { } higher && higher != rank; rank = higher)
            {
                var goods = MarketOnly.HasMarket ? entities.ShopEntities.Find(entity => entity.IsAvailable && entity.Level == higher.Level) : null;
                var title = higher.Name.Translate();
                steps.Add(goods == null
                    ? new Step(title, "news_rank".Translate().Format(title), higher.IconSprite, higher.Cost, IsTitle: true, rank.Cost)
                    : new Step($"{"shop_rank".Translate()} {DeviceText.Whole(higher.Level)} · {goods.Title.Translate()}", "news_rank".Translate().Format($"{title}: {goods.Title.Translate()}"), Load(ItemShop.Pictures + goods.Icon), higher.Cost, From: rank.Cost));
            }

            steps.Sort(static (a, b) => a.At.CompareTo(b.At));
            return steps;
        }

        /// <summary>What one plays for: a mere title only where nothing else is left.</summary>
        public static List<Step> Goals(List<Step> steps, double now) => steps.Exists(step => !step.IsTitle && step.At > now) ? steps.FindAll(static step => !step.IsTitle) : steps;

        /// <summary>How much of the way to the step that is next now was done with an experience.</summary>
        public static float Share(List<Step> steps, double experience, double now)
        {
            if (steps.Find(step => step.At > now) is not { } next) return 1;
            var from = next.From ?? steps.FindLast(step => step.At <= now)?.At ?? 0;
            return (float)Math.Clamp((experience - from) / (next.At - from), 0, 1);
        }

        private static Sprite? Load(string path) => ResourcesLoader?.Load<Sprite>(path);
    }
}
