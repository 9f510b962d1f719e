using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Moves somebody through whose eyes the player looks. His `Speed` is a way for each physics step of a second: 250 makes 5
/// units a second. No game uses it.
/// </summary>
public class FPController : PController, IUnitController
{
    private const float Standing = 2;
    private const float Crouching = 1;

    /// <summary>A jump is as high as somebody so fast would rise in one physics step: 100 makes 2 units.</summary>
    public float jump = 100;

    public CharacterController? character;

    /// <summary>Whose front is forward.</summary>
    public Transform? direction;

    private JumpState _jumpState = JumpState.Land;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when parameters.Get<ButtonMode>() == ButtonMode.Down:
                Press(parameters.Get<ButtonKey>());
                break;
            case Message.Axis or Message.Destroy or Message.Respawn:
                base.Reaction(message, parameters);
                break;
            case Message.ModelInstantiated:
                Log.Info("type == Message.ModelInstantiated", this);
                if (IsMine) TakeWeapon();
                break;
        }
    }

    public void SetDirection(Vector3 way)
    {
        var own = Vector3.Transform(way, Quaternion.Inverse((direction ?? Transform).Rotation));
        SetAxis(own.X, own.Z);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GetComponent<ModelSwitcher>()?.AddSubscriber(this);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (character == null)
        {
            Log.Error("SET rigidbody!!!", this);
            return;
        }

        if (direction == null)
        {
            Log.Error("SET direction!!!", this);
            return;
        }

        if (!IsMine) return;
        SetControlled(true);
        (GetComponent<IHitPointsSystem>() as ISender)?.AddSubscriber(this);
    }

    protected override void OnFrame()
    {
        position = Transform.Position;
        if (character != null && direction != null) ai?.OnTick();
    }

    protected override void OnPhysics()
    {
        if (character == null || direction == null) return;
        Move(World.Time.Delta);
        Jump(World.Time.Delta);
    }

    protected override void CalculateMovement()
    {
        movement = Vector3.Zero;
        if (axis is { X: 0, Z: 0 }) return;
        movement = Vector3.Transform(Vector3.Normalize(axis) * speed.current, direction!.Rotation);
        movement.Y = 0;
    }

    protected override void Move(float deltaTime)
    {
        CalculateMovement();
        character!.SimpleMove(movement * deltaTime);
    }

    /// <summary>Rises evenly while the fall, which the walk adds, grows: up, over and down again.</summary>
    private void Jump(float deltaTime)
    {
        if (_jumpState == JumpState.Air && character!.IsGrounded) _jumpState = JumpState.Land;
        if (_jumpState is JumpState.Land or JumpState.None) return;
        var height = jump * deltaTime;
        character!.Move(Vector3.UnitY * (MathF.Sqrt(2 * World.Physics.Gravity.Length() * height) * deltaTime));
        if (!character.IsGrounded) _jumpState = JumpState.Air;
    }

    private void Press(ButtonKey key)
    {
        if (key == ButtonKey.Jump) _jumpState = JumpState.Start;
        else if (key == ButtonKey.Sit && character != null) Crouch(character, character.Height != Crouching);
    }

    /// <summary>The feet stay where they are; the head, and with it the view, goes down.</summary>
    private void Crouch(CharacterController character, bool value)
    {
        var height = value ? Crouching : Standing;
        character.Center += Vector3.UnitY * (height - character.Height) / 2;
        character.Height = height;
        if (IsMine) ExtensionsBase.Reaction(StaticType.MainCamera, Message.Crouch, value);
    }

    private void TakeWeapon()
    {
        if (Object.GetComponentInChildren<IWeaponBehaviour>() is not { } weapon) return;
        if (weapon is ISubscriber listener)
        {
            ExtensionsBase.AddSubscriber(StaticType.Input, listener);
            ExtensionsBase.AddSubscriber(StaticType.UI, listener);
        }

        if (NetPlayer?.Sync is { } sync) weapon.PerformerId = sync.ViewID;
    }
}
