using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.RANGE;

/// <summary>All crates are to burst, as soon as possible after the first barrel was lit or the first crate went.</summary>
public class Clearance : VelmoreBase
{
    /// <summary>Name of the trial.</summary>
    public string trial = "";

    public SceneObject[] crates = [];

    /// <summary>Where one sets everything up again.</summary>
    public Transform? again;

    /// <summary>Where whoever has nothing left to shoot with finds something.</summary>
    public Transform? weapons;

    private Trial? _trial;
    private TrialBoard? _board;
    private float _time;
    private bool _isDone;

    private static bool IsArmed => GameManager?.Current?.WeaponSwitcher?.CurrentWeapon is WeaponBehavior weapon && !WeaponSwitcher.IsEmpty(weapon.Object);

    protected override void OnStart() => (_trial, _board) = (Trial.Named(trial), World.Find<TrialBoard>());

    protected override void OnFrame()
    {
        if (_board is not { IsSeen: true }) return;
        var burst = crates.Count(static crate => !crate.ActiveSelf);
        var next = burst == crates.Length ? again : IsArmed ? Nearest() : weapons;
        if (burst == 0 && !World.FindAll<Fuse>().Exists(static fuse => fuse.IsLit)) (_time, _isDone) = (0, false);
        else if (!_isDone) _time += World.Time.Delta;
        _board.Show(_trial!, $"{burst} / {crates.Length}", _time, next);
        if (_isDone || burst < crates.Length) return;
        _isDone = true;
        _board.Finish(_time);
    }

    private Transform? Nearest()
    {
        var own = GameManager?.CurrentTransform?.Position ?? default;
        return crates.Where(static crate => crate.ActiveSelf).MinBy(crate => Vector3.DistanceSquared(crate.Transform.Position, own))?.Transform;
    }
}
