using System.Collections.Concurrent;
using System.Diagnostics;

namespace Varnok.Engine;

/// <summary>
/// Draws pictures when they are first seen: a few at once in the frame that wants them, more than that on other threads,
/// to be shown a frame or two later.
/// </summary>
internal sealed class SpriteStore(TexturePages pages)
{
    private const int LargestSide = 4096;
    private const int RecentFrames = 30;
    private const int ForgetLargeAfter = 600;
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

    private readonly List<Made> _all = [];
    private readonly ConcurrentQueue<(Made Made, PixelBlock Block)> _arrived = new();
    private long _frame;
    private long _frameStart = Stopwatch.GetTimestamp();

    /// <summary>Lets each frame wait for all of its pictures.</summary>
    public bool Waits { get; set; }

    public bool IsWaiting => _all.Exists(static made => !made.IsReady);

    public void BeginFrame()
    {
        _frame++;
        _frameStart = Stopwatch.GetTimestamp();
        while (_arrived.TryDequeue(out var arrived)) Keep(arrived.Made, arrived.Block);
        ForgetLarge();
    }

    public bool Find(Sprite sprite, float scale, out ImageRegion region)
    {
        scale = MathF.Min(scale, LargestSide / MathF.Max(sprite.Size.X, sprite.Size.Y));
        Made? wanted = null, other = null;
        var sizes = (List<Made>?)sprite.Pixels;
        if (sizes != null)
        {
            foreach (var made in sizes)
            {
                if (made.Scale == scale) wanted = made;
                else if (made.IsReady) other = made;
            }
        }

        wanted ??= Order(sprite, scale);
        wanted.LastSeen = _frame;
        // Until it is there, another size will do.
        var shown = wanted.IsReady ? wanted : other;
        shown?.LastSeen = _frame;
        region = shown?.Region ?? default;
        return shown != null;
    }

    private Made Order(Sprite sprite, float scale)
    {
        var made = Add(sprite, scale);
        if (Waits || Stopwatch.GetElapsedTime(_frameStart) < Budget) Keep(made, Rasterise(made));
        else ThreadPool.QueueUserWorkItem(static order => order.Store._arrived.Enqueue((order.Made, Rasterise(order.Made))), (Store: this, Made: made), false);
        return made;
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
            for (var i = 0; i < count; i++) Keep(wanted[start + i], blocks[i]);
        }
    }

    private void Keep(Made made, PixelBlock block)
    {
        // What was asked for before a renewal is not wanted any more.
        if (made.Sprite.Pixels is List<Made> sizes && sizes.Contains(made))
        {
            made.Region = pages.Add(block, made.Sprite.Size * made.Scale);
            made.IsReady = true;
        }

        block.Dispose();
    }

    private void ForgetLarge()
    {
        if (_frame % 60 != 0) return;
        for (var i = _all.Count - 1; i >= 0; i--)
        {
            var made = _all[i];
            if (!made.IsReady || made.Region.Page >= 0 || made.LastSeen >= _frame - ForgetLargeAfter) continue;
            pages.Remove(made.Region);
            _all.RemoveAt(i);
            var sizes = (List<Made>)made.Sprite.Pixels!;
            sizes.Remove(made);
            if (sizes.Count == 0) made.Sprite.Pixels = null;
        }
    }

    private static PixelBlock Rasterise(Made made)
    {
        var size = made.Sprite.Size * made.Scale;
        return PixelBlock.OfPicture(made.Sprite, Whole(size.X), Whole(size.Y), made.Scale);
    }

    private static int Whole(float length) => Math.Max(1, (int)MathF.Ceiling(length - 0.01f));
}
