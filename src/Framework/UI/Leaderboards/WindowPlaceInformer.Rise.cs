/*
 * Animates the climb as a routine that Draw starts once the lines exist. Rise adds made-up lines
 * below, sets the player's line down among them and keeps a gap at its real place. It then holds
 * the line still over the list and scrolls until the line's lower neighbour has come down to it.
 * Last, the line glides into the gap and rejoins the list.
 */
using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The player's line rises: it stays in the middle while the list runs down behind it.</summary>
public partial class WindowPlaceInformer
{
    private const int MostFillers = 30;
    private const float End = 0.95f;
    private const float LandingTime = 0.25f;

    private IEnumerator Rise(ItemTop mine)
    {
        if (parent == null || scroll == null || itemParent == null) yield break;
        var index = _items.IndexOf(mine);
        var home = mine.Object.SiblingIndex;
        // Must come before the start is chosen, which needs lines below. With 20 lines, index 4
        // and a climb of 80, 30 are added and the start is min(84, 49) = 49.
        FillBelow();
        // The place that the line will land on stays free for it.
        var gap = new SceneObject("gap", parent.Object, rect: true);
        gap.Rect.SizeDelta = mine.Rect.Size;
        gap.SiblingIndex = home;
        mine.Object.SiblingIndex = _items[(int)Math.Min(index + _delta, _items.Count - 1)].Object.SiblingIndex;
        // The new order has to be laid out now, since the next line measures positions on the
        // screen.
        World.UI.LayoutNow();
        scroll.VerticalPosition -= Above(mine, itemParent) / MathF.Max(scroll.Room.Y, 1);
        yield return null;

        mine.Object.SetParent(itemParent.Object, keepWorld: false);
        mine.Transform.LocalPosition = Vector3.Zero;
        var neighbour = index + 1 < _items.Count ? _items[index + 1] : null;
        var toPass = _items.Where(item => item != mine && Above(mine, item.Transform) > 0).ToList();
        // Ends when the neighbour is level with the line or lower, or when the list is nearly at
        // its top; with no neighbour it does not run.
        while (neighbour != null && Above(mine, neighbour.Transform) is var way && way > 0 && scroll.VerticalPosition < End)
        {
            while (toPass.Count > 0 && Above(mine, toPass[^1].Transform) < 0) toPass.RemoveAt(toPass.Count - 1);
            if (toPass.Count > 0) mine.SetPosition(toPass[^1].DataMember!.Place + 1);
            // The pace falls with the way left: at the default speeds 400 units give 0.1 a second,
            // and below 200 the least, 0.05, holds.
            scroll.VerticalPosition += World.Time.Delta * MathF.Max(way * lerpSpeed, minSpeed);
            yield return null;
        }

        mine.SetPosition(mine.DataMember!.Place + 1);
        // Dividing by the time left keeps the glide even: frames of 0.05 cover 1/5, then 1/4 of
        // the rest, and the last covers all of it.
        for (var left = LandingTime; left > 0; left -= World.Time.Delta)
        {
            var step = MathF.Min(World.Time.Delta / left, 1);
            mine.Transform.Position = Vector3.Lerp(mine.Transform.Position, gap.Transform.Position, step);
            yield return null;
        }

        gap.Destroy();
        mine.Object.SetParent(parent.Object, keepWorld: false);
        mine.Object.SiblingIndex = home;
    }

    /// <summary>A player who comes from the lower end had others below, who are on no list any more.</summary>
    private void FillBelow()
    {
        var member = _items[^1].DataMember!;
        var taken = _items.Select(static item => item.DataMember?.Nick).ToHashSet();
        var spare = (AIDispacther?.Nicks ?? nicks?.items ?? []).Where(nick => !taken.Contains(nick)).ToList();
        for (var i = 0; i < Math.Min(MostFillers, _delta); i++)
        {
            var above = member;
            member = new DataMember();
            // A copy through the serialized form leaves the member above unchanged. Each copy
            // starts from the one before, so places and scores run on downwards.
            member.Deserealize(above.Serialize());
            member.Nick = spare.RandomElement() ?? "";
            spare.Remove(member.Nick);
            member.Score = Math.Max(above.Score - World.Random.Range(1, 5), 0);
            member.IsMe = false;
            member.Place++;
            Add(member, 0);
        }
    }

    /// <summary>How much higher something stands on the screen than a line, in units of the interface.</summary>
    private static float Above(ItemTop line, Transform other) => (other.Position.Y - line.Transform.Position.Y) / line.Transform.WorldScale.Y;
}
