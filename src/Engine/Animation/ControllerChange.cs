using System.Globalization;
using System.Text.RegularExpressions;

namespace Varnok.Engine;

/// <summary>The way from one state to another.</summary>
public sealed partial class ControllerChange
{
    private Condition[] _conditions = [];

    /// <summary>The next state's name.</summary>
    public required string To { get; set; }

    /// <summary>What has to hold, separated by commas: "Speed > 0.1, Crouch, !Dead". Empty: nothing.</summary>
    public string When { get; set; } = "";

    /// <summary>Not before this share of the clip has played.</summary>
    public float After { get; set; }

    /// <summary>Seconds in which the motions flow into each other.</summary>
    public float Blend { get; set; } = 0.15f;

    internal int Target { get; private set; }

    /// <summary>True if a trigger leads here; then a state may also lead back to itself, from its start.</summary>
    internal bool IsTriggered { get; private set; }

    private enum Comparison
    {
        Above,
        Below,
        Equal,
        Unequal,
    }

    private readonly record struct Condition(int Slot, Comparison Comparison, double Value);

    internal bool Holds(double[] values)
    {
        foreach (var condition in _conditions)
        {
            var value = values[condition.Slot];
            var holds = condition.Comparison switch
            {
                Comparison.Above => value > condition.Value,
                Comparison.Below => value < condition.Value,
                Comparison.Equal => value == condition.Value,
                _ => value != condition.Value,
            };
            if (!holds) return false;
        }

        return true;
    }

    internal void Bind(AnimatorController controller, ControllerLayer layer)
    {
        if (!layer.States.ContainsKey(To)) throw new ArgumentException($"there is no state '{To}'");
        Target = layer.States.Keys.ToList().IndexOf(To);
        var texts = When.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        _conditions = [.. texts.Select(text => Read(text, controller))];
        IsTriggered = texts.Any(controller.Triggers.Contains);
    }

    private static Condition Read(string text, AnimatorController controller)
    {
        if (Form().Match(text) is not { Success: true } match) throw new ArgumentException($"'{text}' is no condition: write \"Speed > 0.1\", \"Crouch\" or \"!Crouch\"");
        var name = match.Groups["name"].Value;
        var slot = controller.Slot(name);
        if (match.Groups["not"].Success) return new Condition(slot, Comparison.Equal, 0);
        if (!match.Groups["sign"].Success) return new Condition(slot, Comparison.Unequal, 0);
        var comparison = match.Groups["sign"].Value switch
        {
            ">" => Comparison.Above,
            "<" => Comparison.Below,
            "=" => Comparison.Equal,
            _ => Comparison.Unequal,
        };
        return new Condition(slot, comparison, double.Parse(match.Groups["value"].Value, CultureInfo.InvariantCulture));
    }

    [GeneratedRegex(@"^(?<not>!)?(?<name>\w+)(?:\s*(?<sign>!=|[<>=])\s*(?<value>-?\d+(?:\.\d+)?))?$")]
    private static partial Regex Form();
}
