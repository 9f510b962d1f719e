using Varnok.Engine;

namespace Varnok;

/// <summary>Marks what dresses a unit. No game uses it.</summary>
public interface ICustomizer
{
}

/// <summary>Gives bodies the colours of their team. No game uses it.</summary>
public class DiffuseChanger : VelmoreBase, ISubscriber, ICustomizer
{
    public StageBody[] renderers = [];

    /// <summary>One for each team.</summary>
    public BodyMaterial[] textures = [];

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SetTeam || parameters.Int() is not (>= 0 and var team) || team >= textures.Length) return;
        foreach (var body in renderers) textures[team].Apply(body);
    }
}
