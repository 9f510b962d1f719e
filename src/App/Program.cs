/*
 * Picks a command by the first word, lets it parse the remaining words against its own options,
 * and returns its exit code. Help is answered on the way, before anything runs. Expected faults
 * from any of these steps end here as one message and exit code 2.
 */
using Varnok.Engine;

namespace Varnok.App;

internal static class Program
{
    /// <summary>
    /// Put together on each call, since naming the games means searching the content folder.
    /// </summary>
    private static string Usage => $"""
        Varnok, a house of games: {Command.Games()}.

          ./play [run] [options]     play in a window
          ./play shot [options]      run by a script and write pictures
          ./play check [options]     load all content and report what is wrong with it
          ./play bench [options]     measure speed and memory

        '--variant NAME' picks another game than the first one of the house, merge.

        './play shot --help' and so on list a command's options.
        Exit codes: 0 well, 1 the game or the check reported errors, 2 the command was not understood.
        """;

    internal static int Main(string[] words)
    {
        try
        {
            // A first word with a dash is an option, not a command: "--size 800x600" alone means
            // run with that size.
            var named = words.Length > 0 && !words[0].StartsWith('-');
            if (words is ["--help" or "-h", ..])
            {
                Console.WriteLine(Usage);
                return 0;
            }

            var name = named ? words[0] : "run";
            Command[] commands = [new RunCommand(), new ShotCommand(), new CheckCommand(), new BenchCommand()];
            var command = Array.Find(commands, command => command.Name == name)
                ?? throw new Fault($"There is no command '{name}'. './play --help' lists them.");
            var rest = words.AsSpan(named ? 1 : 0);
            // Asked before the options are parsed, so help also comes when another word would be
            // refused.
            if (rest.Contains("--help") || rest.Contains("-h"))
            {
                Console.WriteLine(command.Help());
                return 0;
            }

            return command.Run(new Arguments(name, command.Options, rest));
        }
        catch (Exception fault) when (fault is Fault or ContentException or IOException or UnauthorizedAccessException)
        {
            // Only the message is shown, without a trace. Exceptions of other kinds are not caught
            // here and keep theirs.
            Console.Error.WriteLine(fault.Message);
            return 2;
        }
    }
}
