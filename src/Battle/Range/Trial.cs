using System.Globalization;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Something to be good at in a place of the range. The player's best result is kept, and brings up to three stars.</summary>
public class Trial
{
    private const string Folder = "Trials";

    /// <summary>The best result is kept under it.</summary>
    public string id = "";

    /// <summary>What is to be done.</summary>
    [ContentKey("text")]
    public string task = "";

    /// <summary>Path of the scene.</summary>
    public string place = "";

    /// <summary>The result is a time, and the shorter the better.</summary>
    public bool isTime;

    /// <summary>Results that bring the first star, the second and the third.</summary>
    public float[] stars = [];

    /// <summary>Stars of all trials that it takes to go there.</summary>
    public int opens;

    /// <summary>Said when they are reached.</summary>
    [ContentKey("text")]
    public string opened = "";

    /// <summary>Says what the next star asks for.</summary>
    [ContentKey("text")]
    public string aim = "trial_next";

    public static List<Trial> All => World.Current.Resources.LoadAll<Trial>(Folder);

    /// <summary>Stars that the player has in all trials together.</summary>
    public static int StarsOfAll => All.Sum(static trial => trial.Stars);

    /// <summary>0 before the first one.</summary>
    public float Best
    {
        get => World.Current.Preferences.Get($"Trial.{id}", 0f);
        private set => World.Current.Preferences.Set($"Trial.{id}", value);
    }

    public int Stars => Best <= 0 ? 0 : stars.Count(mark => !IsBetter(mark, Best));

    private static string Point => DeviceText.Culture.NumberFormat.NumberDecimalSeparator;

    public bool IsFull => Stars == stars.Length;

    public static Trial Named(string id) => All.Find(trial => trial.id == id) ?? throw new InvalidOperationException($"There is no trial '{id}'");

    /// <summary>Whether these points, of a trial still going on, are worth a star that the player doesn't have.</summary>
    public bool Brings(float points) => !isTime && stars.Count(mark => mark <= points) > Stars;

    /// <summary>Keeps a result if it is the best, and says in two lines what it is worth and what comes next.</summary>
    public string Judge(float result)
    {
        var (before, all, best) = (Stars, StarsOfAll, Best);
        if (result > 0 && (best <= 0 || IsBetter(result, best))) Best = result;
        var praise = Stars > before + 1 ? "trial_stars" : Stars > before ? "trial_star" : Best != best && best > 0 ? "trial_record" : "trial_result";
        var now = StarsOfAll;
        var won = Prize.All.Find(prize => prize.stars > all && prize.stars <= now);
        var next = won != null ? With("trial_weapon", won.weapon.Translate()) : All.Find(trial => trial.opens > all && trial.opens <= now)?.opened.Translate() ?? (IsFull && Best == result ? "" : Aim());
        return $"{With(praise, Write(result)).Replace("{1}", $"{Stars - before}", StringComparison.Ordinal)}\n{next}".TrimEnd();
    }

    /// <summary>What the next star asks for; with all three the player's own best, which a trial still going on may have passed.</summary>
    public string Aim(float points = 0)
    {
        var best = Math.Max(Best, points);
        return Stars < stars.Length ? With(aim, Write(stars[Stars]).Replace($"{Point}0", "", StringComparison.Ordinal)) : With("trial_best", Write(best));
    }

    public string Write(float result)
    {
        if (!isTime) return ((int)result).ToString(CultureInfo.InvariantCulture);
        var tenths = (int)(result * 10);
        return tenths < 600
            ? With("trial_seconds", string.Create(CultureInfo.InvariantCulture, $"{tenths / 10}{Point}{tenths % 10}"))
            : string.Create(CultureInfo.InvariantCulture, $"{tenths / 600}:{tenths / 10 % 60:00}{Point}{tenths % 10}");
    }

    private static string With(string text, string value) => text.Translate().Replace("{0}", value, StringComparison.Ordinal);

    private bool IsBetter(float result, float other) => isTime ? result < other : result > other;
}
