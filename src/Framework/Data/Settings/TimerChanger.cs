/*
 * Applies the delta to a settings table, waits for the timer, then puts back a snapshot that was
 * taken when the target was set.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Changes the values for a while and then restores all of them to what they were.</summary>
public class TimerChanger : Impact
{
    private readonly float _timer;
    private Settings? _baseSettings;

    public TimerChanger(Settings? delta, float timer = 1) : base(delta)
    {
        _timer = timer;
        LogCreated();
    }

    public override void SetTarget(Settings? target)
    {
        base.SetTarget(target);
        // Begin sets the target before Steps applies the delta, so this copy holds the unchanged
        // values; without a target nothing is put back.
        _baseSettings = target?.Clone();
    }

    public override void Begin(params object?[] parameters)
    {
        SetTarget(parameters.Get<Settings>());
        Run(Steps(), parameters);
    }

    public override string ToString() => $"{{Timer changer; delta::{Delta}; timer::{DeviceText.Real(_timer)}}}";

    private IEnumerator Steps()
    {
        Apply();
        yield return new WaitSeconds(_timer);
        if (_baseSettings != null) Replace(_baseSettings);
    }
}
