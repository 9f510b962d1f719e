using System.Globalization;
using System.Numerics;

namespace Varnok;

public enum PuzzleKind
{
    None,

    /// <summary>Discs on three pegs. The peg of each disc, the smallest first; behind a dash the peg whose top disc is lifted.</summary>
    Tower,

    /// <summary>Frogs ("r", "l") hop towards each other, onto the free place ("_") or over one other frog.</summary>
    Frogs,

    /// <summary>Pancakes from the top down, by size. A tap turns over that one and all above it.</summary>
    Pancakes,

    /// <summary>Four cups. The tapped one stays, the three others are turned.</summary>
    Cups,

    /// <summary>Nine windows. A tap switches one and its neighbours.</summary>
    Windows,

    /// <summary>Ten coins in a triangle; the numbers of those that were taken.</summary>
    Coins,

    /// <summary>A house drawn in one go: the corner where the pen is, and the numbers of the lines that are drawn.</summary>
    House,

    /// <summary>Who takes the last match wins. How many are left, and behind a dash how many the book has just taken.</summary>
    Matches,

    /// <summary>
    /// Four friends cross a bridge at night. The side of each ("l", "r"), in capitals who is about to walk, then the side of
    /// their lantern and the minutes that are gone.
    /// </summary>
    Bridge,
}

/// <summary>
/// A puzzle that is played in a page's picture. Each position is a page of its own, with an id like "towers:112": so the
/// reader goes back step by step as through any pages. The solution leads to ID_answer, a slip that can't be mended to ID_no.
/// </summary>
public sealed class PagePuzzle
{
    private const string Solved = "answer";
    private const string Lost = "no";
    private const string Pictures = "UI/Icons/Elements/";

    /// <summary>Corners of the house, and the pairs of them that its lines join.</summary>
    private static readonly Vector2[] Corners = [new(28, 112), new(100, 112), new(100, 54), new(28, 54), new(64, 14)];
    private static readonly (int From, int To)[] Lines = [(0, 1), (1, 2), (2, 3), (3, 0), (0, 2), (1, 3), (2, 4), (3, 4)];

    /// <summary>Minutes that each friend needs for the bridge, and those that they have together.</summary>
    private static readonly int[] Walks = [1, 2, 5, 10];
    private const int Night = 17;

    public PuzzleKind kind;
    public string start = "";

    /// <summary>Begins elsewhere each day.</summary>
    public bool isDaily;

    /// <summary>The page and the position that an id names.</summary>
    public static (string Page, string Position) Split(string id) => id.IndexOf(':', StringComparison.Ordinal) is > 0 and var at ? (id[..at], id[(at + 1)..]) : (id, "");

    /// <summary>What lies in the picture at a position, and where each thing leads. An empty position is the start.</summary>
    public List<PageSpot> Show(string page, string position, DateTime day)
    {
        if (position.Length == 0) position = isDaily ? StartOf(day) : start;
        var spots = (kind switch
        {
            PuzzleKind.Tower => Tower(position),
            PuzzleKind.Frogs => Frogs(position),
            PuzzleKind.Pancakes => Pancakes(position),
            PuzzleKind.Cups => Cups(position),
            PuzzleKind.Windows => Windows(position),
            PuzzleKind.Coins => Coins(position),
            PuzzleKind.House => House(position),
            PuzzleKind.Matches => Matches(position),
            PuzzleKind.Bridge => Bridge(position),
            _ => [],
        }).ToList();
        foreach (var spot in spots)
            if (spot.page.Length > 0) spot.page = spot.page is Solved or Lost ? $"{page}_{spot.page}" : $"{page}:{spot.page}";
        return spots;
    }

    /// <summary>The lit house after a tap on all windows but two, which the day chooses.</summary>
    private static string StartOf(DateTime day)
    {
        var pairs = Enumerable.Range(0, 9).SelectMany(static one => Enumerable.Range(0, one).Select(other => (One: one, Other: other))).ToList();
        var (one, other) = pairs[(int)((uint)(day.Date - DateTime.UnixEpoch).Days * 7 % pairs.Count)];
        return Enumerable.Range(0, 9).Where(window => window != one && window != other).Aggregate("111111111", Switch);
    }

    private static string Switch(string windows, int tapped) =>
        string.Concat(windows.Select((window, i) => Math.Abs((i % 3) - (tapped % 3)) + Math.Abs((i / 3) - (tapped / 3)) < 2 ? Turned(window) : window));

    private static IEnumerable<PageSpot> Tower(string position)
    {
        var discs = position.Split('-')[0];
        var lifted = position.Length > discs.Length ? discs.IndexOf(position[^1], StringComparison.Ordinal) : -1;
        for (var peg = '1'; peg <= '3'; peg++)
        {
            var top = discs.IndexOf(peg, StringComparison.Ordinal);
            var next = lifted < 0
                ? top < 0 ? "" : $"{discs}-{peg}"
                : top >= 0 && top < lifted ? "" : Put(discs, lifted, peg);
            if (next.Length > 0) yield return new() { place = new(PegX(peg), 54), size = new(40, 100), page = next.All(static disc => disc == '3') ? Solved : next };
        }

        var heights = new int[3];
        for (var disc = discs.Length - 1; disc >= 0; disc--)
        {
            var look = 5 - ((discs.Length - 1 - disc) * 4 / (discs.Length - 1));
            var y = disc == lifted ? 18 : 90 - (12 * heights[discs[disc] - '1']++);
            yield return Thing($"disc{look}", PegX(discs[disc]), y, 5 + (look * 7), 11);
        }

        static float PegX(char peg) => 22 + (42 * (peg - '1'));
    }

    private static IEnumerable<PageSpot> Frogs(string position)
    {
        var step = 128f / position.Length;
        var free = position.IndexOf('_', StringComparison.Ordinal);
        var solution = new string([.. position.Where(static frog => frog == 'l'), '_', .. position.Where(static frog => frog == 'r')]);
        for (var i = 0; i < position.Length; i++)
        {
            var x = (i + 0.5f) * step;
            yield return Thing("frog_leaf", x, 64 + (step * 0.5f), step, step * 0.5f);
            if (i == free) continue;
            var hops = position[i] == 'r' ? free - i : i - free;
            var next = hops is 1 or 2 ? Put(Put(position, free, position[i]), i, '_') : "";
            yield return Thing(position[i] == 'r' ? "frog_right" : "frog_left", x, 64, step * 0.94f, step * 0.94f, next == solution ? Solved : next);
        }
    }

    private static IEnumerable<PageSpot> Pancakes(string position)
    {
        for (var i = 0; i < position.Length; i++)
        {
            var next = string.Concat(position[..(i + 1)].Reverse()) + position[(i + 1)..];
            var isSorted = next.SequenceEqual(next.Order());
            // Nothing changes when the top one is turned alone.
            yield return Thing($"pancake{position[i]}", 64, 102 - (18 * (position.Length - 1 - i)), 30 + (15 * (position[i] - '0')), 16, i == 0 ? "" : isSorted ? Solved : next);
        }
    }

    private static IEnumerable<PageSpot> Cups(string position)
    {
        for (var i = 0; i < position.Length; i++)
        {
            var next = string.Concat(position.Select((cup, other) => other == i ? cup : Turned(cup)));
            yield return Thing(position[i] == '1' ? "cup_up" : "cup_down", 34 + (i % 2 * 60), 34 + (i / 2 * 60), 50, 50, next.Contains('0', StringComparison.Ordinal) ? next : Solved);
        }
    }

    private static IEnumerable<PageSpot> Windows(string position)
    {
        for (var i = 0; i < position.Length; i++)
        {
            var next = Switch(position, i);
            yield return Thing(position[i] == '1' ? "window_lit" : "window_dark", 24 + (i % 3 * 40), 24 + (i / 3 * 40), 36, 36, next.Contains('0', StringComparison.Ordinal) ? next : Solved);
        }
    }

    private static IEnumerable<PageSpot> Coins(string position)
    {
        for (var (row, coin) = (0, 0); row < 4; row++)
        {
            for (var i = 0; i <= row; i++, coin++)
            {
                var taken = position.Contains((char)('0' + coin), StringComparison.Ordinal);
                // The three corners.
                var next = coin is not (0 or 6 or 9) ? Lost : position.Length == 2 ? Solved : $"{position}{coin}";
                yield return Thing(taken ? "coin_taken" : "coin", 64 + ((i - (row / 2f)) * 30), 21 + (row * 27), 27, 27, taken ? "" : next);
            }
        }
    }

    private static IEnumerable<PageSpot> House(string position)
    {
        var pen = position[0] - '0';
        var drawn = position[1..];
        for (var i = 0; i < Lines.Length; i++)
            if (drawn.Contains((char)('0' + i), StringComparison.Ordinal)) yield return Thing($"house_line{i}", 64, 64, 128, 128);
        for (var corner = 0; corner < Corners.Length; corner++)
        {
            var next = "";
            if (pen >= Corners.Length) next = $"{corner}";
            else if (Array.FindIndex(Lines, line => line == (pen, corner) || line == (corner, pen)) is >= 0 and var way && !drawn.Contains((char)('0' + way), StringComparison.Ordinal))
                next = drawn.Length == Lines.Length - 1 ? Solved : string.Concat($"{corner}", string.Concat($"{drawn}{way}".Order()));
            yield return Thing(corner == pen ? "pen" : next.Length > 0 ? "corner" : "corner_shut", Corners[corner].X, Corners[corner].Y, 26, 26, next);
        }
    }

    private static IEnumerable<PageSpot> Matches(string position)
    {
        var parts = position.Split('-');
        var left = int.Parse(parts[0], CultureInfo.InvariantCulture);
        var taken = parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : 0;
        for (var i = 0; i < left + taken; i++) yield return Thing(i < left ? "match" : "match_taken", 9 + (i * 11), 42, 10, 70);
        for (var take = 1; take <= Math.Min(3, left); take++)
        {
            var rest = left - take;
            // The book leaves a number that four divides, if it can.
            var answer = rest % 4 > 0 ? rest % 4 : 1 + (rest / 4 % 3);
            yield return Thing($"take{take}", 24 + ((take - 1) * 40), 106, 34, 34, rest == 0 ? Solved : rest == answer ? Lost : $"{rest - answer}-{answer}");
        }
    }

    private static IEnumerable<PageSpot> Bridge(string position)
    {
        var lantern = position[Walks.Length];
        var gone = int.Parse(position[(Walks.Length + 1)..], CultureInfo.InvariantCulture);
        for (var i = 0; i < Night; i++) yield return Thing(i < gone ? "minute_gone" : "minute", 11.2f + (i * 6.6f), 6, 5.6f, 5.6f);

        var walking = Enumerable.Range(0, Walks.Length).Where(i => char.IsUpper(position[i])).ToList();
        for (var i = 0; i < Walks.Length; i++)
        {
            var onBridge = walking.IndexOf(i);
            var (x, y) = onBridge >= 0 ? (64, 56 + (onBridge * 28)) : (position[i] == 'l' ? 17 : 111, 28 + (i * 28));
            var next = onBridge >= 0 ? lantern : position[i] == lantern && walking.Count < 2 ? char.ToUpperInvariant(lantern) : ' ';
            yield return Thing($"friend{Walks[i]}", x, y, 27, 27, next == ' ' ? "" : Put(position, i, next));
        }

        var arrived = "";
        if (walking.Count > 0)
        {
            var other = lantern == 'l' ? 'r' : 'l';
            var sides = string.Concat(position[..Walks.Length].Select(side => char.IsUpper(side) ? other : side));
            var minutes = gone + walking.Max(static i => Walks[i]);
            arrived = minutes > Night ? Lost : sides.Contains('l', StringComparison.Ordinal) ? $"{sides}{other}{minutes}" : Solved;
        }

        yield return Thing(arrived.Length > 0 ? "lantern" : "lantern_waits", lantern == 'l' ? 46 : 82, 113, 26, 26, arrived);
    }

    private static PageSpot Thing(string picture, float x, float y, float width, float height, string page = "") =>
        new() { picture = Pictures + picture, place = new(x, y), size = new(width, height), page = page };

    private static char Turned(char side) => side == '1' ? '0' : '1';

    private static string Put(string text, int at, char sign) => string.Concat(text.AsSpan(0, at), [sign], text.AsSpan(at + 1));
}
