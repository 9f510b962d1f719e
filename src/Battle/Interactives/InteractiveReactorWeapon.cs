using Varnok.Engine;

namespace Varnok.INTERACTIVES;

/// <summary>Gives the weapon to whoever uses it, even where he must drop another for it.</summary>
public class InteractiveReactorWeapon : InteractiveReactor
{
    private IPickUpItem? _pickUpItem;

    public IPickUpItem? PickUpItem => _pickUpItem ??= GetComponent<IPickUpItem>();

    public override void Use(int playerId)
    {
        ColoredDebug.Log($"[{Object.Name}] use!", this, ["green"]);
        if (PickUpItem is { } item && (GameManager?.Current is not { } unit || !item.Interact(unit))) return;
        Retire();
        Container?.UsedReactor(ID, playerId);
    }
}
