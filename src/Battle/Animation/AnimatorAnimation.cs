/*
 * Turns a character towards a point and picks its clip by speed, using what Init was given.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For characters whose clips are played by name.</summary>
public sealed class AnimatorAnimation : IAnimatorLogic
{
    private const float RunsAbove = 0.5f;

    private ClipPlayer? _animation;
    private Transform? _root;
    private float _angularSpeed;
    private float _oldSpeed;
    private PController? _pController;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters)
    {
        (_animation, _root, _angularSpeed) = (parameters.Get<ClipPlayer>(), animatorSystemBase.Root, parameters.Get<float>());
        // A call without a controller keeps the one set earlier.
        _pController = parameters.Get<PController>() ?? _pController;
    }

    public void Init(PController pController) => _pController = pController;

    public void Aim(Vector3 point)
    {
        // Scaled by the frame's time, so the turn does not depend on the frame rate.
        if (_pController.Exists()) _root?.TurnAlong(point - _pController.position, _angularSpeed * _pController.World.Time.Delta);
    }

    public void Move(Vector3 direction, float speed)
    {
        // The clip is started only when the speed changes, not on every call. A speed of 0.5 still
        // walks, 0.6 runs.
        if (speed == _oldSpeed) return;
        _oldSpeed = speed;
        _animation?.Play(speed > RunsAbove ? "run" : speed > 0 ? "walk" : "idle");
    }
}
