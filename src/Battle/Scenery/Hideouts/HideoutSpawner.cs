using Varnok.Engine;

namespace Varnok.SCENE;

/// <summary>A place where cover may stand. On `Spawn` chance decides whether, and what.</summary>
public class HideoutSpawner : VelmoreBase, ISubscriber
{
    /// <summary>Of all places of a group only some get cover. 0 has no limit; a negative one is no group.</summary>
    public int group = -1;

    public List<HideoutSize> sizes = [HideoutSize.Small];
    public float probability = 0.3f;

    public HideoutSize RandomSize => sizes.RandomElement();

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Spawn || World.Random.Value > probability) return;
        ExtensionsBase.Instance<Hideouts>(StaticType.Hideouts)?.Instantiate(this)?.SetParent(Object.Parent);
    }
}
