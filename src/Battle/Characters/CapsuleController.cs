/*
 * Resizes a capsule collider when the animator handler on the same object sends a crouch request,
 * and tells the main camera too if the unit is the player's own. Requests are heard only once
 * OnStart has subscribed to that handler.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Makes somebody's body lower while he crouches.</summary>
public class CapsuleController : VelmoreBase, ISubscriber
{
    public float normalHeight = 1.8f;
    public float crouchHeight = 0.9f;
    /// <summary>
    /// Half of normalHeight, so the capsule's bottom stays at 0 in both poses: 0.9 - 1.8 / 2 and
    /// 0.45 - 0.9 / 2.
    /// </summary>
    public float normalCenterY = 0.9f;
    public float crouchCenterY = 0.45f;
    public CapsuleCollider? collider;


    public virtual void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.AnimationRequest || parameters.Get<AnimationType>() != AnimationType.Crouch || collider == null) return;
        var crouches = parameters.Get<bool>();
        collider.Height = crouches ? crouchHeight : normalHeight;
        collider.Center = new Vector3(0, crouches ? crouchCenterY : normalCenterY, 0);
        // Who looks through the eyes sees it too.
        if (GetComponent<IUnitController>() is { IsMine: true }) ExtensionsBase.Reaction(StaticType.MainCamera, Message.Crouch, crouches);
    }

    protected override void OnStart() => GetComponent<IAnimatorHandler>()?.AddSubscriber(this);
}
