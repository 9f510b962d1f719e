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

    /// <summary>Upright windows have two rows of counters.</summary>
    private const float BelowTwo = -236;

    /// <summary>Beside the counters there is room further up, where no window has its close button.</summary>
    private const float Beside = -58;

    /// <summary>From a row of notices to the next.</summary>
    private const float RowHeight = 116;

    private const int Rows = 2;

    [Plays(UIAnimationEvent.Open)]
    public UTView? viewLevelUp;

    public Text? textLevelUp;
    public Text? valueLevelUp;

    [ContentKey("sound")]
    public int soundPopup = -1;

    [ContentKey("sound")]
    public int soundLevelUp = -1;

    public List<Vector2> positions = [new(-306, 100), new(-976, 100), new(-1646, 100)];

    /// <summary>The notices that are on the screen, by their places: column after column in each row.</summary>
    private readonly List<(int Place, ItemPopup Item)> _items = [];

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
        var free = Enumerable.Range(0, columns * Rows).FirstOrDefault(place => !_items.Exists(other => other.Place == place), -1);
        if (free < 0) free = PushOut();
        var (row, column) = Math.DivRem(free, columns);
        var place = positions[column];
        item.Rect.AnchoredPosition = place;
        var height = (columns == 1 ? BelowTwo : column == 0 ? Beside : Below) - (row * RowHeight);
        _items.Add((free, item));
        var view = item.View!;
        view.GetSet(UIAnimationEvent.Custom1)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(place.X, height, 0, 0));
        view.GetSet(UIAnimationEvent.Close)?.SetValueForFirst(UTAnimation.Type.Move, new Vector4(place.X, -340, 0, 0));
        view.OnAnimationCompleted += (_, end) =>
        {
            if (end is not (UIAnimationEvent.Custom1 or UIAnimationEvent.Close)) return;
            _items.RemoveAll(other => other.Item == item);
            item.DestroySelf();
        };
        view.PlayAnimation(UIAnimationEvent.Custom1);
        // The sun hurries everything, but nobody reads faster.
        if (Lorrish.IsBonusSunActive) view.animationsID.ForEach(id => TweenService!.SetTimeScale(id, 1 / DataLorrish.SunHurry));
        Sounds?.Play(soundPopup);
    }

    /// <summary>The oldest notice makes room.</summary>
    private int PushOut()
    {
        var (place, old) = _items[0];
        _items.RemoveAt(0);
        old.View!.KillAnimations();
        old.View.PlayAnimation(UIAnimationEvent.Close);
        return place;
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
