/*
 * Relays calls to one HandsAnimator and keeps no state but that reference; without it nothing is
 * passed on, though some calls still write their log line.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Sits on the animated hands and passes on what their clips call.</summary>
public class HandsAnimatorEvents : Component
{
    public HandsAnimator? handsAnimator;

    public void GetCage() => handsAnimator?.GetCage();

    public void SetCage() => handsAnimator?.SetCage();

    public void DropCage() => handsAnimator?.DropCage();

    public void ToLeftHand()
    {
        if (handsAnimator == null) return;
        Tell("To Left Hand", Object.Name);
        handsAnimator.ToLeftHand();
    }

    public void PlayWeaponAnimation(string triggerName)
    {
        if (handsAnimator == null) return;
        Tell("PlayWeaponAnimation", triggerName);
        handsAnimator.PlayWeaponAnimation(triggerName);
    }

    /// <summary>
    /// Only logs: the animator is told of a reload's end through EndReload, not of its start.
    /// </summary>
    public void StartReload() => Tell("Start reload", Object.Name);

    public void GetBolt()
    {
        // Logged ahead of the null check, so the line appears even without an animator, while
        // ToLeftHand and EndReload then stay silent.
        Tell("Get Bolt", Object.Name);
        handsAnimator?.GetBolt();
    }

    public void SetBolt()
    {
        Tell("Set Bolt", Object.Name);
        handsAnimator?.SetBolt();
    }

    public void EndReload()
    {
        if (handsAnimator == null) return;
        Tell("End reload", Object.Name);
        handsAnimator.EndReload();
    }

    private void Tell(string what, string whom) => Log.Info($"{what}: {whom}", this);
}
