namespace Varnok.Balance;

/// <summary>The first days of a player, from the first start on.</summary>
public sealed class Life : IDisposable
{
    private readonly Harbour _harbour;

    private Life(Harbour harbour, TextWriter output)
    {
        _harbour = harbour;
        Diary = new Diary(harbour, output);
    }

    public Diary Diary { get; }

    public IReadOnlyList<string> Errors => _harbour.Errors;

    /// <summary>Plays the first session, and all others up to the end of a day. The player's files stay if a folder for them is given.</summary>
    public static Life Live(Habits habits, double days, TextWriter output, string? folder = null, int seed = 1)
    {
        var harbour = new Harbour(days, folder, seed);
        var life = new Life(harbour, output);
        var player = new Player(harbour, habits, life.Diary);
        player.Play(habits.FirstMinutes);
        var end = harbour.Begin.AddDays(days);
        for (var day = harbour.Begin.Date; day < end; day = day.AddDays(1))
        {
            foreach (var (hour, minutes) in habits.Day)
            {
                var time = day.AddHours(hour);
                if (time <= harbour.Now || time >= end) continue;
                harbour.Leave(time);
                player.Play(minutes);
            }
        }

        return life;
    }

    public void Dispose() => _harbour.Dispose();
}
