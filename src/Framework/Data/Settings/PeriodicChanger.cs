/*
 * Applies its delta to the target at intervals, in a routine that runs on the component passed to
 * Begin.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Changes the values again and again.</summary>
public class PeriodicChanger : Impact
{
    /// <summary>A count without end.</summary>
    public const int Endless = -1;

    private readonly float _timer;
    private int _count;

    public PeriodicChanger(Settings? delta, float timer = 1, int count = 3) : base(delta)
    {
        _timer = timer;
        _count = count;
        LogCreated();
    }

    public override void Begin(params object?[] parameters)
    {
        // The base Begin isn't called, as it would apply and end at once.
        SetTarget(parameters.Get<Settings>());
        Run(Steps(), parameters);
    }

    public override string ToString() =>
        $"{{Periodic changer; delta::{Delta}; timer::{DeviceText.Real(_timer)}; count::{_count}}}";

    private IEnumerator Steps()
    {
        // Count 3 with timer 1 applies at about 0, 1 and 2 seconds and ends at 3; count 0 only
        // ends.
        while (_count > 0 || _count == Endless)
        {
            if (_count > 0) _count--;
            Apply();
            yield return new WaitSeconds(_timer);
        }

        End();
    }
}
