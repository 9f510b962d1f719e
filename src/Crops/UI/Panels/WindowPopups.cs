using System.Globalization;
using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>Short notices that slide in under the counters, and the banner of a new rank.</summary>
public class WindowPopups : WindowLorrish
{
    /// <summary>The room that a notice takes, with its gap.</summary>
    private const float ColumnWidth = 670;

    /// <summary>How far below the upper edge a notice stands.</summary>
    private const float Below = -120;

    /// <summary>Beside the counters there is room further up, where no window has its close button.</summary>
    private const float Beside = -58;

    public UTView? viewLevelUp;
    public Text? textLevelUp;
    public Text? valueLevelUp;

    [ContentKey("sound")]
    public int soundPopup = -1;

    [ContentKey("sound")]
    public int soundLevelUp = -1;

    public List<Vector2> positions = [new(-350, 100), new(-1020, 100), new(-1690, 100)];

    private readonly List<ItemPopup> _items = [];

    /// <summary>Notices since there was none: it chooses the column.</summary>
    private int _count;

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

    private void NewPopup(params object?[] parameters)
    {
        if (UIItemType.ItemPopup.Create<ItemPopup>(Transform, parameters) is not { } item) return;
        var columns = Math.Clamp((int)(Rect.Size.X / ColumnWidth), 1, positions.Count);
        var place = positions[_count++ % columns];
        foreach (var old in _items.FindAll(other => other.Rect.AnchoredPosition.X == place.X))
        {
            old.View!.KillAnimations();
            old.View.PlayAnimation(UIAnimationEvent.Close);
        }

        item.Rect.AnchoredPosition = place;
        var height = columns > 1 && place == positions[0] ? Beside : Below;
        _items.Add(item);
        var view = item.View!;
        view.GetSet(UIAnimationEvent.Custom1)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(place.X, height, 0, 0));
        view.GetSet(UIAnimationEvent.Close)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(place.X, -340, 0, 0));
        view.OnAnimationCompleted += (_, end) =>
        {
            if (end is not (UIAnimationEvent.Custom1 or UIAnimationEvent.Close) || !_items.Remove(item)) return;
            item.DestroySelf();
            if (_items.Count == 0) _count = 0;
        };
        view.PlayAnimation(UIAnimationEvent.Custom1);
        // The sun hurries everything, but nobody reads faster.
        if (Lorrish.IsBonusSunActive) view.animationsID.ForEach(id => TweenService!.SetTimeScale(id, 1 / WindowSun.Hurry));
        Sounds?.Play(soundPopup);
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
