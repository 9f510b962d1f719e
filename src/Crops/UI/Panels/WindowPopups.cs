using System.Globalization;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Short notices that slide in under the counters, and the banner of a new rank.</summary>
public class WindowPopups : WindowLorrish
{
    /// <summary>Where a notice stands, from the upper left: below the counters, where neither beds nor weather are.</summary>
    private static readonly Vector2 Place = new(290, -196);

    /// <summary>Upright windows have two rows of counters.</summary>
    private static readonly Vector2 UprightPlace = new(290, -236);

    private static readonly Vector2 OutOfSight = new(290, 100);

    [Plays(UIAnimationEvent.Open)]
    public UTView? viewLevelUp;

    public Text? textLevelUp;
    public Text? valueLevelUp;

    [ContentKey("sound")]
    public int soundPopup = -1;

    [ContentKey("sound")]
    public int soundLevelUp = -1;

    /// <summary>The notices that have yet to come, one of each kind.</summary>
    private readonly List<object?[]> _waiting = [];

    private ItemPopup? _shown;
    private PopupType _kind;

    public override void Init()
    {
        base.Init();
        Listen(StaticType.RankSystem);
        foreach (var plot in Lorrish.Slots.Plots)
        {
            plot.OnLocalIntervalModChanged += () => NewPopup(PopupType.Interval, plot);
            plot.OnLocalProfitsModChanged += () => NewPopup(PopupType.Profits, plot);
        }
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.NewPopup) NewPopup(parameters);
        else if (message == Message.RankUp) LevelUp();
    }

    /// <summary>One notice at a time. A newer one of the same kind takes the place of the older.</summary>
    private void NewPopup(params object?[] parameters)
    {
        var kind = parameters.Get<PopupType>();
        if (_shown != null && _kind == kind)
        {
            var place = _shown.Rect.AnchoredPosition;
            _shown.View!.KillAnimations();
            _shown.DestroySelf();
            Show(parameters, place);
            return;
        }

        _waiting.RemoveAll(other => other.Get<PopupType>() == kind);
        _waiting.Add(parameters);
        if (_shown == null) ShowNext();
    }

    private void ShowNext()
    {
        _shown = null;
        if (_waiting.Count == 0) return;
        var next = _waiting[0];
        _waiting.RemoveAt(0);
        Show(next, OutOfSight);
        Sounds?.Play(soundPopup);
    }

    private void Show(object?[] parameters, Vector2 from)
    {
        _kind = parameters.Get<PopupType>();
        _shown = UIItemType.ItemPopup.Create<ItemPopup>(Transform, parameters);
        if (_shown is not { } item) return;
        item.Rect.AnchoredPosition = from;
        var place = Rect.Size.X < Rect.Size.Y ? UprightPlace : Place;
        var view = item.View!;
        view.GetSet(UIAnimationEvent.Custom1)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(place, 0, 0));
        view.OnAnimationCompleted += (_, end) =>
        {
            if (end != UIAnimationEvent.Custom1) return;
            item.DestroySelf();
            if (item == _shown) ShowNext();
        };
        view.PlayAnimation(UIAnimationEvent.Custom1);
        // The sun hurries everything, but nobody reads faster.
        if (Lorrish.IsBonusSunActive) view.animationsID.ForEach(id => TweenService!.SetTimeScale(id, 1 / DataLorrish.SunHurry));
    }

    private void LevelUp()
    {
        var rank = RankSystem!.Current!;
        textLevelUp!.Value = RankTitle(rank.Level);
        valueLevelUp!.Value = rank.Rewards.items is [var first, ..] ? "+" + first.amount.ToString(CultureInfo.InvariantCulture) : "";
        Sounds?.Play(soundLevelUp);
        viewLevelUp!.PlayAnimation(UIAnimationEvent.Open);
    }

    /// <summary>Some ranks have a name, all others a number.</summary>
    public static string RankTitle(long level) =>
        Localizator?.TryLocalize($"level_{level}", out var name) == true ? name : "stuff_level".Translate().Format(level);
}
