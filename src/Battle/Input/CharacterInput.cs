using Varnok.Engine;

namespace Varnok;

/// <summary>The place for a character's own input; it does nothing yet. No game uses it.</summary>
public class CharacterInput : VelmoreBase, ISubscriber
{
    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    public virtual void Reaction(Message message, object?[] parameters) { }
}
