/*
 * Writes a character's speed to its animator and turns its root towards the point it aims at. Aim
 * needs a PController, which either Init may deliver: its position is where the way to the point
 * begins, and its world gives the frame time.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>For controllers with one parameter, the speed: people of a crowd.</summary>
public sealed class AnimatorSingleSpeed : IAnimatorLogic
{
    private Animator? _animator;
    private Transform? _root;
    private float _angularSpeed;
    private float _oldSpeed;
    private int _hashSpeed;
    private PController? _pController;

    public void Init(AnimatorSystemBase animatorSystemBase, object?[] parameters)
    {
        (_animator, _root, _angularSpeed) = (animatorSystemBase.Animator, animatorSystemBase.Root, parameters.Get<float>());
        // A binding without a controller keeps the one set earlier through the other Init.
        _pController = parameters.Get<PController>() ?? _pController;
        _hashSpeed = Animator.Id("Speed_f");
    }

    public void Init(PController pController) => _pController = pController;

    public void Aim(Vector3 point)
    {
        if (_pController.Exists()) _root?.TurnAlong(point - _pController.position, _angularSpeed * _pController.World.Time.Delta);
    }

    public void Move(Vector3 direction, float speed)
    {
        // The remembered speed starts at 0, so a first speed of 0 sets nothing.
        if (speed == _oldSpeed) return;
        _oldSpeed = speed;
        _animator?.SetFloat(_hashSpeed, speed);
    }
}
