using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>An effect that follows the finger over the interface. The hub adds it where a game has chosen one.</summary>
public class FingerTrail : VelmoreBase
{
    /// <summary>Number of the effect; below 0 there is none.</summary>
    public int trailEffect = -1;

    private RectTransform? _trail;

    protected override void OnStart()
    {
        if (trailEffect < 0 || UI is not { } ui) return;
        _trail = Effects?.Play(trailEffect, ui.Root.Position, Quaternion.Identity) as RectTransform;
        if (_trail == null) return;
        _trail.Object.SetParent(ui.Root.Object);
        _trail.LocalScale = Vector3.One;
        _trail.AnchorMin = _trail.AnchorMax = Vector2.Zero;
        _trail.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (_trail == null || UI is not { } ui) return;
        var down = World.Input.PointerHeld(0);
        if (down) _trail.AnchoredPosition = World.Input.PointerPosition / ui.K;
        _trail.Object.SetActive(down);
    }
}
