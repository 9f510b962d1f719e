/*
 * Goes through the chosen games one after the other: each is opened in a world on a headless
 * device, its faults go to the error stream, and their number is added to a common sum. That sum
 * decides the last line and the exit code, so a game with reported faults does not keep the next
 * one from being checked.
 */
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Loads everything that a game can show and reports what is wrong with it.</summary>
internal sealed class CheckCommand : Command
{
    public override string Name => "check";
    protected override string Summary => "Loads all scenes, templates, tables, texts, pictures and sounds of every game and reports faults with file and line.";
    public override IReadOnlyList<CommandOption> Options { get; } = [VariantOption];

    public override int Run(Arguments options)
    {
        var content = ContentFolders.FindRoot();
        var names = options.Text("--variant") is { } one ? [one] : GameInfo.All(content);
        var faults = 0;
        foreach (var name in names)
        {
            var game = GameInfo.Find(name, content);
            // Each game gets a new, empty folder for its files, so nothing a player saved takes
            // part in the check.
            var data = Directory.CreateTempSubdirectory("varnok-").FullName;
            var world = new World(new HeadlessDevice(data, content));
            try
            {
                world.Open(game);
                var errors = ContentCheck.Run(world);
                foreach (var error in errors) Console.Error.WriteLine(error);
                if (world.Scenes.Find(game.Scene) == null)
                {
                    Console.Error.WriteLine($"{name}/game.json: there is no scene '{game.Scene}'");
                    faults++;
                }

                faults += errors.Count;
            }
            finally
            {
                // This also runs after an exception, and closes the world before the folder under
                // its device is deleted.
                world.Close();
                Directory.Delete(data, recursive: true);
            }
        }

        Console.WriteLine(faults == 0 ? $"The content is sound: {string.Join(", ", names)}." : faults == 1 ? "1 fault." : $"{faults} faults.");
        return faults == 0 ? 0 : 1;
    }
}
