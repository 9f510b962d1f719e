using System.Collections.Concurrent;
using System.Diagnostics;

namespace Varnok.Engine;

/// <summary>
/// Draws pictures when they are first seen: a few small ones in the frame that wants them, the others on other threads, to
/// be shown a frame or two later. Until then a small copy stands in for a large picture, so that nothing flashes.
/// </summary>
internal sealed class SpriteStore(TexturePages pages)
{
    private const int LargestSide = 4096;
    private const int RecentFrames = 30;
    private const int ForgetLargeAfter = 600;

    /// <summary>From so many pixels on a picture takes longer than a frame has.</summary>
    private const float LargePixels = 100_000;

    private const float StandInSide = 320;

    /// <summary>So many pixels of large pictures stay while nobody sees them: the last few windows open as quickly again.</summary>
    private const float UnseenPixels = 8_000_000;

    /// <summary>So many pixels are handed to the graphics card at once; it takes them in well below a millisecond.</summary>
    private const int PixelsAtOnce = 100_000;

    private static readonly TimeSpan Budget = TimeSpan.FromMilliseconds(6);

    /// <summary>A picture at one scale.</summary>
    private sealed class Made(Sprite sprite, float scale)
    {
        public readonly Sprite Sprite = sprite;
        public readonly float Scale = scale;
        public ImageRegion Region;
        public bool IsReady;
        public long LastSeen;
    }

    /// <summary>The pixels of a picture, of which some rows lie in its texture already.</summary>
    private sealed record Arrival(Made Made, PixelBlock Block)
    {
        public int Rows;
    }

    private readonly List<Made> _all = [];
    private readonly List<Made> _unseen = [];
    private readonly ConcurrentQueue<Arrival> _arrived = new();
    private long _frame;
    private long _frameStart = Stopwatch.GetTimestamp();

    /// <summary>Lets each frame wait for all of its pictures.</summary>
    public bool Waits { get; set; }

    public bool IsWaiting => _all.Exists(static made => !made.IsReady);

    /// <summary>True if this frame shows a gap where a picture belongs.</summary>
    public bool HasGaps { get; private set; }

    public void BeginFrame()
    {
        _frame++;
        HasGaps = false;
        _frameStart = Stopwatch.GetTimestamp();
        // Taking in a large one costs some milliseconds too, which are shared out among the frames.
        while (HasTime && _arrived.TryPeek(out var arrival))
            if (TakeIn(arrival, PixelsAtOnce)) _arrived.TryDequeue(out _);
        ForgetLarge();
    }

    public bool Find(Sprite sprite, float scale, out ImageRegion region)
    {
        scale = MathF.Min(scale, LargestSide / MathF.Max(sprite.Size.X, sprite.Size.Y));
        var (wanted, other) = Look(sprite, scale);
        if (wanted == null)
        {
            wanted = Add(sprite, scale);
            if (Waits || (!IsLarge(wanted) && HasTime))
            {
                TakeIn(new Arrival(wanted, DrawNow(wanted)));
            }
            else
            {
                ThreadPool.QueueUserWorkItem(static order => order.Store._arrived.Enqueue(new Arrival(order.Made, Rasterise(order.Made))), (Store: this, Made: wanted), false);
                if (other == null && IsLarge(wanted))
                {
                    other = Add(sprite, StandInSide / MathF.Max(sprite.Size.X, sprite.Size.Y));
                    TakeIn(new Arrival(other, DrawNow(other)));
                }
            }
        }

        wanted.LastSeen = _frame;
        // Until it is there, another size will do.
        var shown = wanted.IsReady ? wanted : other;
        shown?.LastSeen = _frame;
        region = shown?.Region ?? default;
        HasGaps |= shown == null;
        return shown != null;
    }

    private bool HasTime => Stopwatch.GetElapsedTime(_frameStart) < Budget;

    private static bool IsLarge(Made made) => PixelsOf(made) >= LargePixels;

    private static float PixelsOf(Made made) => made.Sprite.Size.X * made.Sprite.Size.Y * made.Scale * made.Scale;

    /// <summary>The picture at a scale, if it was ever wanted, and the finest other one that is ready.</summary>
    private static (Made? Wanted, Made? Other) Look(Sprite sprite, float scale)
    {
        Made? wanted = null, other = null;
        if (sprite.Pixels is not List<Made> sizes) return (null, null);
        foreach (var made in sizes)
        {
            if (made.Scale == scale) wanted = made;
            else if (made.IsReady && (other == null || made.Scale > other.Scale)) other = made;
        }

        return (wanted, other);
    }

    /// <summary>Begins anew, with the pictures that were seen just now at scales that differ by a factor.</summary>
    public void Renew(float factor)
    {
        var recent = new List<(Sprite, float)>();
        foreach (var made in _all)
        {
            pages.Remove(made.Region);
            made.Sprite.Pixels = null;
            if (made.LastSeen >= _frame - RecentFrames) recent.Add((made.Sprite, made.Scale * factor));
        }

        _all.Clear();
        MakeAll([.. recent.Select(seen => Add(seen.Item1, seen.Item2))]);
    }

    private Made Add(Sprite sprite, float scale)
    {
        var made = new Made(sprite, scale) { LastSeen = _frame };
        _all.Add(made);
        var sizes = (List<Made>?)sprite.Pixels ?? [];
        sprite.Pixels = sizes;
        sizes.Add(made);
        return made;
    }

    private void MakeAll(List<Made> wanted)
    {
        // A few at a time, so that their pixels never lie in memory all at once.
        var batch = Environment.ProcessorCount * 2;
        var blocks = new PixelBlock[batch];
        for (var start = 0; start < wanted.Count; start += batch)
        {
            var count = Math.Min(batch, wanted.Count - start);
            var first = start;
            Parallel.For(0, count, i => blocks[i] = Rasterise(wanted[first + i]));
            for (var i = 0; i < count; i++) TakeIn(new Arrival(wanted[start + i], blocks[i]));
        }
    }

    /// <summary>Copies the next rows of a picture into its texture, all unless told otherwise; true when it is there.</summary>
    private bool TakeIn(Arrival arrival, int pixels = int.MaxValue)
    {
        var (made, block) = arrival;
        WorkLog.Begin();
        // What was asked for before a renewal is not wanted any more.
        var isWanted = made.Sprite.Pixels is List<Made> sizes && sizes.Contains(made);
        if (isWanted)
        {
            if (arrival.Rows == 0) made.Region = pages.Place(block, made.Sprite.Size * made.Scale);
            var rows = Math.Clamp(pixels / block.FullWidth, 1, block.FullHeight - arrival.Rows);
            pages.Fill(made.Region, block, arrival.Rows, rows);
            arrival.Rows += rows;
            made.IsReady = arrival.Rows == block.FullHeight;
        }

        var isDone = made.IsReady || !isWanted;
        if (isDone) block.Dispose();
        WorkLog.End("takes in the picture", made.Sprite);
        return isDone;
    }

    /// <summary>Lets go of large pictures that nobody has seen for a while, but for the last few.</summary>
    private void ForgetLarge()
    {
        if (_frame % 60 != 0) return;
        _unseen.Clear();
        foreach (var made in _all)
            if (made.IsReady && made.Region.Page < 0 && made.LastSeen < _frame - ForgetLargeAfter) _unseen.Add(made);
        _unseen.Sort(static (a, b) => b.LastSeen.CompareTo(a.LastSeen));
        var pixels = 0f;
        foreach (var made in _unseen)
        {
            pixels += PixelsOf(made);
            if (pixels <= UnseenPixels) continue;
            WorkLog.Begin();
            pages.Remove(made.Region);
            WorkLog.End("lets go of the picture", made.Sprite);
            _all.Remove(made);
            ((List<Made>)made.Sprite.Pixels!).Remove(made);
        }
    }

    private static PixelBlock DrawNow(Made made)
    {
        WorkLog.Begin();
        var block = Rasterise(made);
        WorkLog.End("draws the picture", made.Sprite);
        return block;
    }

    private static PixelBlock Rasterise(Made made)
    {
        var size = made.Sprite.Size * made.Scale;
        return PixelBlock.OfPicture(made.Sprite, Whole(size.X), Whole(size.Y), made.Scale);
    }

    private static int Whole(float length) => Math.Max(1, (int)MathF.Ceiling(length - 0.01f));
}
