namespace Varnok.CONSOLE;

/// <summary>Values that the console offers to complete a command.</summary>
public class Hint
{
    public Cheat cheat;
    public string[] values = [];

    /// <summary>The command with each of its values.</summary>
    public List<string> list => [.. values.Select(value => $"{cheat} {value}")];
}
