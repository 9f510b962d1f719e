using Varnok.Engine;

namespace Varnok;

/// <summary>Something in the world that a unit can use.</summary>
public interface IInteractiveBehaviour
{
    string Name { get; }
    Transform Transform { get; }
    bool Interactable { get; set; }

    void Use(int playerId);

    void SetHighlighted(bool value);
}
