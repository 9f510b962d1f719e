using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.RANGE;

/// <summary>A round at the targets, from the first that falls on. Each is worth more the farther it stands, and more if it moves.</summary>
public class TargetRound : VelmoreBase
{
    private const float Seconds = 60;
    private const float MetresAPoint = 12;

    /// <summary>Name of the trial.</summary>
    public string trial = "";

    private readonly HashSet<PracticeTarget> _fallen = [];
    private Trial? _trial;
    private TrialBoard? _board;
    private float _left;
    private int _points;

    protected override void OnStart() => (_trial, _board) = (Trial.Named(trial), World.Find<TrialBoard>());

    protected override void OnFrame()
    {
        if (_board is not { IsSeen: true }) return;
        foreach (var target in World.FindAll<PracticeTarget>())
        {
            if (target.IsStanding) _fallen.Remove(target);
            else if (_fallen.Add(target) && target.IsPraised) Count(target);
        }

        // A round is about aiming: paint lasts as long as it does. Turrets are counted.
        if (GameManager?.Current?.WeaponSwitcher?.CurrentWeapon is WeaponBehavior { type: not WeaponType.Spawner } weapon
            && weapon.SettingsContainer.GetSetting(SettingName.Ammunition) is { max: > 0, current: < 1 }) weapon.Refill();
        _board.Show(_trial!, $"{_points}", _left, points: _points);
        if (_left <= 0 || (_left -= World.Time.Delta) > 0) return;
        _board.Finish(_points);
        (_left, _points) = (0, 0);
    }

    private void Count(PracticeTarget target)
    {
        if (_left <= 0) _left = Seconds;
        var worth = 1 + (int)(target.Transform.Position.Z / MetresAPoint) + (target.path == default ? 0 : 1);
        _points += worth;
        target.praise?.GetComponent<WorldText>()?.Value = $"+{worth}";
    }
}
