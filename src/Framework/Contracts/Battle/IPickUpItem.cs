namespace Varnok;

/// <summary>Something that lies in the world until a unit takes it.</summary>
public interface IPickUpItem
{
    void PickUp();

    void Drop();

    bool Interact(IUnitController unit);
}

/// <summary>Listens to the pick-up that it belongs to.</summary>
public interface IPickUpSubscriber
{
}

/// <summary>The pick-up that it belongs to listens to it.</summary>
public interface IPickUpSender
{
}
