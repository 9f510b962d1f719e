using System.Text.RegularExpressions;

namespace Varnok;

/// <summary>How the game calls the player.</summary>
public static partial class PlayerName
{
    /// <summary>Somebody who has not chosen a name is called the same everywhere, and not by a long number.</summary>
    public static string Friendly(string name) => IsGiven(name) ? "player_new".Translate() : name;

    /// <summary>The game gave this name, not the player.</summary>
    public static bool IsGiven(string name) => Given().IsMatch(name);

    [GeneratedRegex(@"^Player(_\d+)?$")]
    private static partial Regex Given();
}
