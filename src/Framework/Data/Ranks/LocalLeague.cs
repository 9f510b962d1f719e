using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Fills a leaderboard in games without a server: rivals whose scores follow from the time since the player's first start,
/// so they are the same at every start and need no file. A rival has played for some hours when the player begins, and
/// plays on every day. When a round ends, the place that the player had is rewarded.
/// </summary>
public class LocalLeague : VelmoreBase, ISubscriber
{
    private const double Day = 86_400;
    private const double Crowding = 1.2;

    /// <summary>By what share of the hours rivals of one strength differ.</summary>
    private const double Luck = 0.07;

    [ContentKey("row")]
    public string topId = "tops.earnings";

    /// <summary>The row that all members share.</summary>
    [ContentKey("row")]
    public string memberId = "";

    /// <summary>Holds the player's name.</summary>
    [ContentKey("row")]
    public string loginId = "strings.login";

    /// <summary>The rivals, the strongest first.</summary>
    public NickList nicks = new();

    /// <summary>How many of the names play; the others are spare.</summary>
    public int count = 49;

    /// <summary>Hours that the weakest and the strongest rival have played when the player begins.</summary>
    public Vector2 hoursBefore = new(0.1f, 12);

    /// <summary>Hours that the laziest and the keenest rival play every day.</summary>
    public Vector2 hoursADay = new(0.05f, 3);

    // What a rival has earned after the first hour, and the power of the hours with which that grows.
    public double firstHour = 3e8;
    public double growth = 4.9;

    public double roundDays = 7;

    /// <summary>Seconds between two looks at the scores.</summary>
    public float interval = 5;

    /// <summary>A climb by so many places is shown when the player comes back to the base page.</summary>
    public long climbToShow = 5;

    /// <summary>Nothing opens by itself before this tutorial is done.</summary>
    public string dataTutorialId = "tutorials.main";

    private readonly List<DataMember> _rivals = [];
    private readonly BasePageRest _rest = new();
    private Routine? _presentation;
    private DataTop? _top;
    private DataMember? _me;
    private double _begin;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) Begin();
        if (message != Message.SetPage) return;
        _rest.SetPage(parameters.Get<Page>());
        if (_top != null && _presentation is not { IsDone: false }) _presentation = StartRoutine(Present(_top));
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void Begin()
    {
        _top = GetData<DataTop>(ReferenceType.Tops, topId);
        var row = GetRef<ReferenceMember>(ReferenceType.Members, memberId);
        if (_top == null || row == null || Profile is not { } profile) return;
        _begin = profile.RegistrationDate;
        _top.Members = new DataMembers();
        _rivals.Clear();
        _me = Join(_top, row, "");
        _me.IsMe = true;
        foreach (var nick in nicks.items.Take(count)) _rivals.Add(Join(_top, row, nick));
        StartRoutine(Follow());
    }

    private static DataMember Join(DataTop top, ReferenceMember row, string nick)
    {
        var member = (DataMember)top.Members.Create(row)!;
        (member.PlayerId, member.Nick) = (member.Id, nick);
        top.Members.Add(member);
        return member;
    }

    private IEnumerator Follow()
    {
        while (true)
        {
            EndRounds();
            Rank(ExtensionMethods.CurrentTime());
            // A player who was shown no place yet starts from this one.
            if (_top!.LastPlace <= 0 && _top.Place > 0) _top.SaveLastPlace();
            yield return new WaitSeconds(interval);
        }
    }

    /// <summary>Rewards the last round that has ended since the player was here.</summary>
    private void EndRounds()
    {
        var length = roundDays * Day;
        var round = (long)Math.Floor((ExtensionMethods.CurrentTime() - _begin) / length);
        _top!.End = _begin + ((round + 1) * length);
        // A clock that was ahead has ended rounds that are still to come.
        _top.RewardedVersion = Math.Min(_top.RewardedVersion, round - 1);
        if (_top.RewardedVersion == round - 1) return;
        Rank(_begin + (round * length));
        _top.RewardedVersion = round - 1;
        _top.RewardPlace = _top.Entered ? _top.Place + 1 : 0;
        _top.Show = false;
    }

    /// <summary>Brings scores and places to a moment.</summary>
    private void Rank(double time)
    {
        for (var i = 0; i < _rivals.Count; i++) _rivals[i].Score = GetScore(i, (time - _begin) / Day);
        // The score counts from the start of the game on, the value of its record from the player's first one.
        _me!.Score = Math.Max(_top!.Score, _top.Reference?.DataScore?.AmountValue ?? 0);
        _me.Nick = PlayerName.Friendly(GetData<DataString>(ReferenceType.Strings, loginId)?.Value ?? "");
        var members = _top.Members;
        members.Items.Sort(static (a, b) => b.Score.CompareTo(a.Score));
        for (var i = 0; i < members.Items.Count; i++) ((DataMember)members.Items[i]).Place = i;
        members.Send();
    }

    private double GetScore(int rival, double days)
    {
        var last = Math.Max(_rivals.Count - 1, 1);
        var weakness = (double)rival / last;
        // Who is strong is not always keen, so places change from day to day; and nobody plays as the clock strikes.
        var zeal = (rival * 17 % _rivals.Count) / (double)last;
        var luck = ((rival * 29) + 7) % _rivals.Count / (double)last;
        // At the top they are many who play nearly as much.
        var hours = hoursBefore.X * Math.Pow(hoursBefore.Y / hoursBefore.X, 1 - Math.Pow(weakness, Crowding)) * (1 + (Luck * ((2 * luck) - 1)));
        hours += Math.Max(days, 0) * hoursADay.X * Math.Pow(hoursADay.Y / hoursADay.X, zeal);
        return Math.Floor(firstHour * Math.Pow(hours, growth));
    }

    /// <summary>Lets the reward that is due open, or a climb that is worth it.</summary>
    private IEnumerator Present(DataTop top)
    {
        yield return _rest.Wait();
        if (!top.Entered || DataTutorials.IsRunning(dataTutorialId)) yield break;
        // What was earned a moment ago counts, too.
        Rank(ExtensionMethods.CurrentTime());
        if (top is { RewardPlace: > 0, Show: false } && top.Reference?.Rewards?.GetByPlace(top.RewardPlace) != null)
        {
            top.Show = true;
            Pages.Queue(now: true, Page.CongratulationReward, top);
        }
        else if (-top.Delta is var climb && climb >= climbToShow)
        {
            top.SaveLastPlace();
            Pages.Queue(now: true, Page.CongratulationTop, top, climb);
        }
    }
}
