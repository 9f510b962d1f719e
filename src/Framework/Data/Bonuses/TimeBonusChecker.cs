using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Shows that a boost runs, and lets its record announce the end: a boost ends by itself, so nobody else would notice.
/// </summary>
public class TimeBonusChecker : VelmoreBase
{
    private const float Interval = 1;

    /// <summary>Where the effect is shown.</summary>
    public Transform? effectTransform;

    public int effectId = 14;
    public ReferenceGetter timeBonus = new(ReferenceType.TimeBonuses, "");

    /// <summary>The effect itself, if the template has it.</summary>
    public ParticleEffect? effect;

    private DataTimeBonus? _dataTimeBonus;
    private Routine? _watch;
    private bool _running;

    protected override void OnStart()
    {
        _dataTimeBonus = timeBonus.GetData<DataTimeBonus>();
        if (_dataTimeBonus == null) return;
        Follow(_dataTimeBonus, UpdateInfo);
        if (effect == null && effectTransform != null && effectId >= 0
            && Effects?.Play(effectId, effectTransform.Position, Quaternion.Identity) is { } shown)
        {
            shown.Object.SetParent(effectTransform.Object);
            effect = shown.Object.GetComponentInChildren<ParticleEffect>();
        }

        UpdateInfo();
    }

    /// <summary>While this is hidden nobody watches, and the boost may have ended.</summary>
    protected override void OnEnable()
    {
        if (!_running) return;
        if (_dataTimeBonus!.Left.current > 0) UpdateInfo();
        else _dataTimeBonus.Send();
    }

    private void UpdateInfo()
    {
        _watch?.Stop();
        _running = _dataTimeBonus!.Left.current > 0;
        if (_running) effect?.Play();
        else effect?.Stop();
        if (_running && IsActive) _watch = StartRoutine(Watch());
    }

    private IEnumerator Watch()
    {
        while (_dataTimeBonus!.Left.current > 0) yield return new WaitSeconds(Interval);
        _dataTimeBonus.Send();
    }
}
