/*
 * Turns raw input into the messages that drive a character. Reaction stores the axes and passes
 * key presses to Press, while OnFrame sends movement and aim on every frame, using the stored
 * axes. The camera is looked up each time, and without one no movement or aim is sent.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Reads the player's input itself and moves the character relative to the camera's view. No game uses it.</summary>
public class AnimatorDirectInputHandler : SenderComponent, IAnimatorHandler
{
    private AnimationState _state;
    private Vector3 _movementVector;

    public override string Description
    {
        get => $"[AnimatorHangler] {Object.Name}";
        set => Object.Name = value;
    }

    public virtual void SetSender(ISender sender) => sender.AddSubscriber(this);

    public virtual void SetPlayer(INetPlayer player) { }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when parameters.Get<ButtonMode>() is ButtonMode.Down or ButtonMode.Up:
                Press(parameters.Get<ButtonKey>(), parameters.Get<ButtonMode>() == ButtonMode.Down);
                break;
            case Message.Axis:
                // Each component changes only when the message carries its axis, so the other
                // keeps its last value.
                if (parameters.TryGetAxis(Axis.Vertical, out var ahead)) _movementVector.Z = ahead;
                if (parameters.TryGetAxis(Axis.Horizontal, out var aside)) _movementVector.X = aside;
                break;
            case Message.Hit:
                Event(Message.AnimationRequest, AnimationType.Hit);
                break;
        }
    }

    protected override void OnStart() => Listen(StaticType.Input);

    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera) is not { } camera) return;
        var speed = _movementVector.Length();
        // The rotation makes forward mean away from the camera. It does not change the length, so
        // the speed can be taken before it; both axes at 1 give about 1.41.
        Event(Message.Movement, Vector3.Transform(_movementVector, camera.Camera.Transform.Rotation), speed);
        var point = camera.PointFromCamera;
        Event(Message.Aiming, point);
        // The body turns only while moving, and a zero point counts as nothing to aim at.
        if (speed > 0.1f && point != Vector3.Zero) Transform.TurnAlong(point - Transform.Position);
    }

    private void Press(ButtonKey key, bool isDown)
    {
        switch (key)
        {
            case ButtonKey.Fire1:
                // The type of the value differs by request: a number for Shoot and Grenade, a bool
                // for Crouch and Reload, a bool with a float for Climb.
                Event(Message.AnimationRequest, AnimationType.Shoot, isDown ? 1 : 0);
                break;
            case ButtonKey.Sit:
                Event(Message.AnimationRequest, AnimationType.Crouch, isDown);
                break;
            case ButtonKey.Use:
                Event(Message.AnimationRequest, AnimationType.Climb, isDown, isDown ? 1f : 0f);
                break;
            // Acts on the press alone, or the release would switch the state straight back. The
            // first press sends 1, the next 0.
            case ButtonKey.Tab when isDown:
                _state = _state == AnimationState.Normal ? AnimationState.Guard : AnimationState.Normal;
                Event(Message.AnimationRequest, AnimationType.State, (int)_state);
                break;
            case ButtonKey.Grenade:
                Event(Message.AnimationRequest, AnimationType.Grenade, isDown ? 1 : 0);
                break;
            case ButtonKey.Reload when isDown:
                Event(Message.AnimationRequest, AnimationType.Reload, true);
                break;
        }
    }
}
