/*
 * Keeps a fill image in step with one damage handler: Init fills it and subscribes, then each hit
 * sets the share left and a respawn fills it again.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The bar of a unit's hit points beside its name.</summary>
public class HitPointsContext : VelmoreBase, ISubscriber
{
    public Image? hp;

    public void Init(IDamageHandler? damageHandler)
    {
        if (damageHandler == null) return;
        hp?.FillAmount = 1;
        Object.Name = $"Info_Item({damageHandler.Description})";
        (damageHandler as ISender)?.AddSubscriber(this);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Respawn) hp?.FillAmount = 1;
        // A hit message without a Clamper leaves the bar alone.
        if (message == Message.Hit && parameters.Get<Clamper>() is { } hitPoints) hp?.FillAmount = Math.Clamp(hitPoints.Percent, 0, 1);
    }
}
