using Varnok.Engine;

namespace Varnok.App;

/// <summary>A game that runs in its window: the world, its first scene, and the way to close both.</summary>
internal sealed class Session : IDisposable
{
    public Session(GameInfo game, IDevice device, int seed, int width, int height, string? scene, bool isFree = false)
    {
        World = new World(device, seed);
        // What keeps the game from the player's files is told before the window opens.
        _ = World.Files;
        World.Open(game);
        // Opening takes the system a while; another core reads the game's templates meanwhile.
        using var opened = new CancellationTokenSource();
        var reading = Task.Run(() => World.Templates.ReadAhead(scene ?? game.Scene, opened.Token));
        Window = isFree ? RaylibWindow.Open(game.Title, width, height, 0, resizable: false) : RaylibWindow.Open(game.Title, width, height);
        World.Renderer = Window.Renderer;
        opened.Cancel();
        reading.Wait();
        try
        {
            World.Scenes.Load(scene ?? game.Scene);
        }
        catch (ContentException)
        {
            Dispose();
            throw;
        }
    }

    public World World { get; }
    public RaylibWindow Window { get; }

    public void Dispose()
    {
        World.EndScene();
        // Nobody looks at a dead window while a slow disk takes the last save.
        Window.Dispose();
        World.Close();
    }
}
