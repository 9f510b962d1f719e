using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Who takes part in a rally.</summary>
public enum RallyUnit
{
    Walker = 0,
    Driver = 1,
    Ship = 2,
}

/// <summary>Things to reach against the clock: each in its turn, or all as one likes. A mark leads to the next.</summary>
public class Rally : VelmoreBase
{
    private const int Taken = 125;

    /// <summary>Who has come so far from where he was is on his way.</summary>
    private const float Start = 4;

    /// <summary>Name of the trial.</summary>
    public string trial = "";

    public RallyUnit unit;

    /// <summary>Its children are the things; each goes when it is reached.</summary>
    public SceneObject? points;

    /// <summary>In their order, and the clock runs from the first one on.</summary>
    public bool inOrder;

    public float reach = 2;

    /// <summary>Told from the start on once this one has brought all its stars, with the way to where it begins.</summary>
    public Rally? then;

    /// <summary>Where one gets what one needs for it.</summary>
    public Transform? begin;

    private Trial? _trial;
    private TrialBoard? _board;
    private float _time;
    private float _rest;

    /// <summary>Where he was when all began anew.</summary>
    private Vector3? _from;

    private Transform? Unit => unit switch
    {
        RallyUnit.Ship => GameManager?.Current is ShipController ship ? ship.Transform : null,
        RallyUnit.Driver => World.FindAll<DriverSeat>().Find(static seat => seat.IsTaken)?.Transform,
        _ => World.FindAll<SimpleController>().Find(static walker => walker.IsMine)?.Transform,
    };

    /// <summary>Nothing more to show to whoever stands beside the vehicle and reads how to get in.</summary>
    private Transform? WayToBegin => begin?.Object.GetComponent<DriverSeat>() is { prompt.ActiveSelf: true } ? null : begin;

    protected override void OnStart() => (_trial, _board) = (Trial.Named(trial), World.Find<TrialBoard>());

    protected override void OnFrame()
    {
        if (points == null || _board is not { IsSeen: true } || Unit is not { } own) return;
        var left = points.Children.Where(static point => point.ActiveSelf).ToList();
        if (left.Count == 0)
        {
            if ((_rest -= World.Time.Delta) <= 0) SetUp();
            return;
        }

        var all = points.Children.Length;
        // Whoever comes back to the start begins anew.
        if (inOrder && left.Count < all && Distance(points.Children[0], own) < reach)
        {
            SetUp();
            points.Children[0].SetActive(false);
            left = [.. points.Children.Skip(1)];
        }
        else if (left.Count < all || (!inOrder && HasSetOff(own)))
        {
            _time += World.Time.Delta;
        }

        var next = inOrder ? left[0] : left.MinBy(point => Distance(point, own))!;
        if (Distance(next, own) < reach)
        {
            next.SetActive(false);
            left.Remove(next);
            ExtensionsBase.Instance<ISounds>(StaticType.Sounds)?.Play(Taken);
            next = left.Count == 0 ? null : inOrder ? left[0] : left.MinBy(point => Distance(point, own));
        }

        if (left.Count == all && _trial!.IsFull && then?._trial is { IsFull: false } other) _board.Show(other, "", 0, then.WayToBegin);
        else _board.Show(_trial!, $"{all - left.Count} / {all}", _time, next?.Transform);
        if (left.Count > 0) return;
        _board.Finish(_time);
        _rest = TrialBoard.HeadlineSeconds;
    }

    /// <summary>The clock waits for whoever still looks about.</summary>
    private bool HasSetOff(Transform own) => _time > 0 || Vector3.Distance(own.Position, _from ??= own.Position) > Start;

    private static float Distance(SceneObject point, Transform unit) => Vector3.Distance(point.Transform.Position, unit.Position);

    private void SetUp()
    {
        foreach (var point in points!.Children) point.SetActive(true);
        (_time, _from) = (0, null);
    }
}
