using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Raylib_cs;

namespace Varnok.App;

/// <summary>
/// The made-up scene of <see cref="MovingPictures"/> once more, without the engine: one loop that draws all pictures first and
/// then all texts. It runs in a process of its own, so that none of the game's settings help it or slow it down.
/// </summary>
internal static class BareLoop
{
    private const int WarmUp = 100;
    private const int Measured = 400;
    private const int Side = 48;
    private const int Letters = 28;

    /// <summary>Runs it in another process and gives the milliseconds of a median frame, by the clock and of all threads' work.</summary>
    public static (double Frame, double Processor) Measure(int count, int width, int height)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["bench", "--bare", $"{count}", "--size", $"{width}x{height}"]) { RedirectStandardOutput = true };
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
        var image = Raylib.GenImageGradientRadial(Side, Side, 0.3f, Color.Gold, Color.Blank);
        var picture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        var random = new Random(1);
        var middles = new Vector2[count];
        var texts = new string[count];
        for (var i = 0; i < count; i++)
        {
            middles[i] = new Vector2(width * random.NextSingle(), height * random.NextSingle());
            texts[i] = $"{i % 100}";
        }

        var places = new Vector2[count];
        var frames = new double[Measured];
        var used = TimeSpan.Zero;
        for (var frame = -WarmUp; frame < Measured; frame++)
        {
            if (frame == 0) used = Environment.CpuUsage.TotalTime;
            var start = Stopwatch.GetTimestamp();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos((frame / 60f) + i);
                places[i] = middles[i] + (new Vector2(cos, sin) * 60);
                Raylib.DrawTextureV(picture, places[i] - new Vector2(Side / 2f), Color.White);
            }

            for (var i = 0; i < count; i++) Raylib.DrawText(texts[i], (int)places[i].X - (Letters / 2), (int)places[i].Y - (Letters / 2), Letters, Color.White);
            Raylib.EndDrawing();
            if (frame >= 0) frames[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        var processor = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / Measured;
        Array.Sort(frames);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{frames[Measured / 2]:0.0000} {processor:0.0000}"));
        Raylib.CloseWindow();
    }
}
