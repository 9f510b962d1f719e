using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Raylib_cs;

namespace Varnok.App;

/// <summary>
/// The made-up scene of <see cref="MovingPictures"/> once more, without the engine: one loop that draws all pictures first and
/// then all texts. It runs in a process of its own, under settings that are the best for it.
/// </summary>
internal static class BareLoop
{
    private const int WarmUp = 20;
    private const int Least = 50;
    private const int Most = 400;
    private const int Letters = 24;
    private const int Spare = 64 * 1024 * 1024;

    /// <summary>As the interface does it, so that both fill the same pixels.</summary>
    private const float ReferenceWidth = 1920;
    private const float ReferenceHeight = 1080;

    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(3);

    /// <summary>Runs it in another process and gives the milliseconds of a median frame, by the clock and of all threads' work.</summary>
    public static (double Frame, double Processor) Measure(int count, int width, int height)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["bench", "--bare", $"{count}", "--size", $"{width}x{height}"]) { RedirectStandardOutput = true };
        // Else the C library shrinks and grows its heap in each frame, and the comparison is won by that alone.
        start.Environment["MALLOC_TRIM_THRESHOLD_"] = start.Environment["MALLOC_TOP_PAD_"] = $"{Spare}";
        using var process = Process.Start(start)!;
        var words = process.StandardOutput.ReadToEnd().Split();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new Fault("The bare loop does not run.");
        return (double.Parse(words[0], CultureInfo.InvariantCulture), double.Parse(words[1], CultureInfo.InvariantCulture));
    }

    /// <summary>The other process.</summary>
    public static void Run(int count, int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitWindow(width, height, "Bare loop");
        var scale = MathF.Min(width / ReferenceWidth, height / ReferenceHeight);
        var side = (int)MathF.Round(MovingPictures.Side * scale);
        var letters = (int)MathF.Round(Letters * scale);
        var image = Raylib.GenImageGradientRadial(side, side, 0.3f, Color.Gold, Color.Blank);
        var picture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        // What glides between pixels is smoothed there, in the game too.
        Raylib.SetTextureFilter(picture, TextureFilter.Bilinear);
        Raylib.SetTextureFilter(Raylib.GetFontDefault().Texture, TextureFilter.Bilinear);
        var random = new Random(1);
        var middles = new Vector2[count];
        var texts = new string[count];
        for (var i = 0; i < count; i++)
        {
            var (x, y) = ((2 * random.NextSingle()) - 1, (2 * random.NextSingle()) - 1);
            middles[i] = (new Vector2(width, height) / 2) + (new Vector2(x, y) * MovingPictures.Reach * scale);
            texts[i] = $"{i % 100}";
        }

        var places = new Vector2[count];
        var frames = new List<double>();
        var (used, began) = (TimeSpan.Zero, 0L);
        for (var frame = -WarmUp; frame < Least || (frame < Most && Stopwatch.GetElapsedTime(began) < Longest); frame++)
        {
            if (frame == 0) (used, began) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
            var start = Stopwatch.GetTimestamp();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos((frame / 60f) + i);
                places[i] = middles[i] + (new Vector2(cos, sin) * MovingPictures.Radius * scale);
                Raylib.DrawTextureV(picture, places[i] - new Vector2(side / 2f), Color.White);
            }

            for (var i = 0; i < count; i++) Raylib.DrawText(texts[i], (int)places[i].X - (letters / 2), (int)places[i].Y - (letters / 2), letters, Color.White);
            Raylib.EndDrawing();
            if (frame >= 0) frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        var processor = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / frames.Count;
        frames.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{frames[frames.Count / 2]:0.0000} {processor:0.0000}"));
        Raylib.CloseWindow();
    }
}
