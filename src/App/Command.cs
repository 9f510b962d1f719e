/*
 * Gives all commands a common shape: a name, a summary, a list of options and a run that returns
 * the exit code. The descriptions of shared options are kept here, and a command lists those it
 * accepts. Help prints that same list.
 */
using System.Text;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>One of the program's commands.</summary>
internal abstract class Command
{
    protected const string StandardGame = "merge";

    /// <summary>
    /// The choices are a function and not a text, so the content folder is searched when help is
    /// printed, not when this class is first used.
    /// </summary>
    protected static readonly CommandOption VariantOption = new("--variant", "NAME", $"which game, or the path of a folder with a game.json; {StandardGame} unless given", static () => $" ({Games()})");
    protected static readonly CommandOption DataOption = new("--data", "FOLDER", "where the player's files are");
    protected static readonly CommandOption SizeOption = new("--size", "WxH", "size of the window in pixels");
    protected static readonly CommandOption SceneOption = new("--scene", "PATH", "a scene to open instead of the game's first one");
    protected static readonly CommandOption LanguageOption = new("--language", "xx", "language of the system, like de or ja");
    protected static readonly CommandOption SeedOption = new("--seed", "N", "start of the random numbers");

    public abstract string Name { get; }

    public abstract IReadOnlyList<CommandOption> Options { get; }

    protected abstract string Summary { get; }

    public abstract int Run(Arguments options);

    /// <summary>The names of all games, for people.</summary>
    public static string Games() => string.Join(", ", GameInfo.All(ContentFolders.FindRoot()));

    public string Help()
    {
        var text = new StringBuilder($"./play {Name} [options]\n{Summary}\n\n");
        // Name and value share a column of 22 characters: "--size WxH" has 10 and is filled up
        // with 12 spaces.
        foreach (var option in Options) text.Append($"  {option.Name + " " + option.Value,-22} {option.Help}{option.Choices?.Invoke()}\n");
        return text.ToString().TrimEnd();
    }
}
